import type { Page } from '@playwright/test'
import { back, expect, test } from './platform'

const view = (page: Page) => page.locator('.scroll-view')

test('an album of the sub-portal comes back to its place after an article, and to its top after an album', async ({ page, platform }) => {
  await page.goto('/?as=1002#/kqvList')
  await page.getByText('一支队伍').tap()
  const rows = page.locator('.item')
  await rows.first().waitFor()
  await view(page).evaluate((box) => { box.scrollTop = box.scrollHeight })
  await expect(page.getByText('讲师团进村入户三百场')).toBeVisible()
  await page.getByText('“老带新”结对满一年').scrollIntoViewIfNeeded()
  const left = await view(page).evaluate(box => box.scrollTop)

  await page.getByText('“老带新”结对满一年').tap()
  await page.getByText('阅读量').waitFor()
  await back(page)
  await expect.poll(() => view(page).evaluate(box => box.scrollTop)).toBe(left)

  const asked = (await platform.sent('specialList')).filter(({ values }) => values.channelId === 'portal-team')
  expect(asked.map(({ values: { pageNo, excludeIds } }) => [pageNo, excludeIds])).toEqual([[1, []], [2, ['portal-team001']]])

  await page.goto('/?as=1002#/kqvCenterServiceList?id=adf9acac406b4410a8e79d0fd6dcaf6b&channelName=一个中心')
  await page.getByText('服务中心优秀案例').waitFor()
  await view(page).evaluate((box) => { box.scrollTop = 50 })
  await page.getByText('服务中心优秀案例').tap()
  await page.getByText('案例一').waitFor()
  await page.goBack()
  await page.getByText('服务中心优秀案例').waitFor()
  expect(await view(page).evaluate(box => box.scrollTop)).toBe(0)
})

for (const [user, sees, opens] of [['1004', true, true], ['1001', false, true], ['1007', false, false]] as const) {
  test(`albums for user ${user}`, async ({ page }) => {
    await page.goto(`/?as=${user}#/kqvMistbridgeHeadlineList?id=portal-team&channelName=一支队伍`)
    const pioneers = page.getByText('身边好党员')
    await pioneers.waitFor()
    await expect(page.getByText('村（社区）档案')).toHaveCount(sees ? 1 : 0)
    await pioneers.tap()
    await (opens ? page.getByRole('heading', { name: 'voz' }) : page.getByText('你没有权限访问')).waitFor()
    expect(page.url().includes('goodPartyMembersAround')).toBe(opens)
  })
}

test('a folded frame is still folded after an album', async ({ page }) => {
  await page.goto('/?as=1001#/kqvList')
  await page.getByText('一批频道').tap()
  await page.getByText('产业兴旺').waitFor()
  await page.getByLabel('收起').first().tap()
  await expect(page.getByText('红色物业')).toBeHidden()
  await page.getByText('清廉学校').tap()
  await page.getByText('食堂账本上墙').waitFor()
  await back(page)
  await expect(page.getByText('产业兴旺')).toBeVisible()
  await expect(page.getByText('红色物业')).toBeHidden()
  await page.getByLabel('展开').tap()
  await expect(page.getByText('红色物业')).toBeVisible()
})

test('from the city down to the pictures of a service centre and back', async ({ page, platform }) => {
  await page.goto('/?as=1001#/kqvList')
  await page.getByText('一个中心').tap()
  await expect(page.getByRole('tab', { name: '服务中心' })).toHaveClass('active')
  // This one has its id in the second place.
  await page.getByText('岫澄市').tap()
  await page.getByText('江行简').tap()
  await page.getByText('望桥街道').tap()

  const place = page.locator('.pagination')
  await expect(place).toHaveText('2/5')
  await expect(page.getByText('望桥社区党群服务站面积')).toBeVisible()
  // The neighbour that looks out at the right.
  await page.touchscreen.tap(368, 180)
  await expect(page.getByRole('heading', { name: '老码头党群驿站', level: 1 })).toBeVisible()
  const photo = page.locator('.main .swiper-slide-active')
  await expect(photo).toHaveText('共享书吧')
  await page.locator('.thumb').nth(2).tap()
  await expect(photo).toHaveText('健康小屋')

  await back(page)
  await expect(place).toHaveText('2/5')
  await page.getByText('点击查看').tap()
  await expect(page.getByRole('heading', { name: '望桥社区党群服务站-服务事项' })).toBeVisible()
  await expect(page.getByText('居住证办理')).toBeVisible()
  await back(page)
  await expect(place).toHaveText('2/5')
  await page.goBack()
  await expect(page.getByText('柳堤街道')).toBeVisible()
  expect(await platform.sent('pageDqfwzx')).toHaveLength(1)
})
