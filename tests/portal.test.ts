/*
 * Walks through the sub-portal's lists, albums and service centres and checks what is kept on the
 * way back: scroll position, folded frames and data already loaded. Positions are compared as
 * boxes measured in the window, before leaving and after returning. Requests are counted where a
 * silent reload would look the same on the screen.
 */
import { back, button, expect, row, test } from './platform'

test('an album of the sub-portal comes back to its place after an article, and to its top after an album', async ({ page, platform }) => {
  await page.goto('/?as=1002#/kqvList')
  await page.getByText('一支队伍').tap()
  const rows = page.getByRole('group')
  // Bringing the last row into view makes the list load its second page, where the rows used below
  // are waited for.
  await rows.last().scrollIntoViewIfNeeded()
  await row(page, '讲师团进村入户三百场').waitFor()
  const article = row(page, '“老带新”结对满一年')
  await article.scrollIntoViewIfNeeded()
  // The box is measured from the window's edge, so an equal box later means the same scroll
  // position.
  const place = await article.boundingBox()

  await article.tap()
  await page.getByText('阅读量').waitFor()
  await back(page)
  await expect.poll(() => article.boundingBox()).toEqual(place)

  const asked = (await platform.sent('specialList')).filter(({ values }) => values.channelId === 'portal-team')
  // Two requests in all: page 1 with nothing excluded, then page 2 without `portal-team001`. A
  // third would mean that coming back had loaded the list again.
  expect(asked.map(({ values: { pageNo, excludeIds } }) => [pageNo, excludeIds])).toEqual([[1, []], [2, ['portal-team001']]])

  await page.goto('/?as=1002#/kqvCenterServiceList?id=adf9acac406b4410a8e79d0fd6dcaf6b&channelName=一个中心')
  const album = row(page, '服务中心优秀案例')
  const top = await album.boundingBox()
  await rows.last().scrollIntoViewIfNeeded()
  // Makes sure the list has really moved; otherwise finding the album at the top again would prove
  // nothing.
  expect(await album.boundingBox()).not.toEqual(top)
  await album.tap()
  await page.getByText('案例一').waitFor()
  await page.goBack()
  await expect.poll(() => album.boundingBox()).toEqual(top)
})

// Each entry gives the user, whether the archive is listed, and whether the album opens. User 1001
// does not see the archive but may open the album; 1007 may do neither.
for (const [user, sees, opens] of [['1004', true, true], ['1001', false, true], ['1007', false, false]] as const) {
  test(`albums for user ${user}`, async ({ page }) => {
    await page.goto(`/?as=${user}#/kqvMistbridgeHeadlineList?id=portal-team&channelName=一支队伍`)
    const pioneers = page.getByText('身边好党员')
    await pioneers.waitFor()
    // Checked once a neighbouring album is there, as a count of zero would also hold for a list
    // not yet drawn.
    await expect(page.getByText('村（社区）档案')).toHaveCount(sees ? 1 : 0)
    await pioneers.tap()
    await (opens ? page.getByRole('heading', { name: 'voz' }) : page.getByText('你没有权限访问')).waitFor()
    // Read once, without waiting, so the line above has to let the tap take effect first.
    expect(page.url().includes('goodPartyMembersAround')).toBe(opens)
  })
}

test('a folded frame is still folded after an album', async ({ page }) => {
  await page.goto('/?as=1001#/kqvList')
  await page.getByText('一批频道').tap()
  await page.getByText('产业兴旺').waitFor()
  await button(page, '收起').first().tap()
  await expect(page.getByText('红色物业')).toBeHidden()
  await page.getByText('清廉学校').tap()
  await page.getByText('食堂账本上墙').waitFor()
  await back(page)
  // Something from the open frame has to appear first: hidden also holds for a page that is still
  // empty.
  await expect(page.getByText('产业兴旺')).toBeVisible()
  await expect(page.getByText('红色物业')).toBeHidden()
  // A tap fails if several elements match, so this also shows that just one frame is folded.
  await button(page, '展开').tap()
  await expect(page.getByText('红色物业')).toBeVisible()
  // On a wider screen its pictures are larger.
  await page.setViewportSize({ width: 600, height: 900 })
  await expect(page.getByText('商圈党建')).toBeInViewport({ ratio: 1 })
})

test('from the city down to the pictures of a service centre and back', async ({ page, platform }) => {
  await page.goto('/?as=1001#/kqvList')
  await page.getByText('一个中心').tap()
  await page.getByRole('tab', { name: '服务中心', selected: true }).waitFor()
  // This one has its id in the second place.
  await page.getByText('岫澄市').tap()
  await page.getByText('江行简').tap()
  await page.getByText('望桥街道').tap()

  const place = page.getByText('2/5')
  await place.waitFor()
  await expect(page.getByText('望桥社区党群服务站面积')).toBeVisible()
  // The neighbour that looks out at the right.
  await page.touchscreen.tap(368, 180)
  await expect(page.getByRole('heading', { name: '老码头党群驿站', level: 1 })).toBeVisible()
  await expect(page.getByRole('heading', { name: '共享书吧' })).toBeInViewport()
  await page.getByRole('img', { name: '健康小屋' }).tap()
  await expect(page.getByRole('heading', { name: '健康小屋' })).toBeInViewport()
  await expect(page.getByRole('heading', { name: '共享书吧' })).not.toBeInViewport()

  await back(page)
  // The neighbour was opened in between, yet the way back must lead to the second of five again.
  await place.waitFor()
  await page.getByText('点击查看').tap()
  await expect(page.getByRole('heading', { name: /^望桥社区党群服务站.*服务事项$/ })).toBeVisible()
  await expect(page.getByText('居住证办理')).toBeVisible()
  await back(page)
  await place.waitFor()
  await page.goBack()
  await expect(page.getByText('柳堤街道')).toBeVisible()
  // One request serves the whole way down and back.
  expect(await platform.sent('pageDqfwzx')).toHaveLength(1)
})
