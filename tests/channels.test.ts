import type { Page } from '@playwright/test'
import { back, expect, test } from './platform'

const row = (page: Page, name: string) => page.locator('.people-item').filter({ hasText: name })

test('a platform is followed once, and lists its articles', async ({ page, platform }) => {
  await page.goto('/?as=1001#/otherPlatform')
  const beiling = row(page, '北岭镇')
  await expect(beiling).toContainText(/被关注数：\d/)
  const followers = Number((await beiling.locator('.tip').innerText()).split('：')[1])

  await platform.refuse('addUserChannelDeptOne', '关注已达上限', 1)
  await beiling.getByText('+ 关注').tap()
  await page.getByText('关注已达上限').waitFor()

  await platform.delay('addUserChannelDeptOne', 300)
  await beiling.getByText('+ 关注').tap()
  await beiling.getByText('+ 关注').tap()
  await page.getByText('添加关注成功').waitFor()
  await expect(beiling).toContainText(`被关注数：${followers + 1}- 取消关注`)
  expect(await platform.sent('addUserChannelDeptOne')).toHaveLength(2)

  await beiling.tap()
  await expect(page.getByRole('heading', { name: '北岭镇', exact: true })).toBeVisible()
  await expect(page.getByText('北岭镇：把党课开到稻田边')).toBeVisible()
})

test('a followed domain moves up, and its articles are asked for by category', async ({ page, platform }) => {
  await page.goto('/?as=1001#/domainPlatform')
  const names = page.locator('.people-item .name')
  await expect(names).toHaveText(['机关', '农村', '城市', '学校', '国企', '非公', '党员', '其他'])
  await row(page, '城市').getByText('+ 关注').tap()
  await expect(names.first()).toHaveText('城市')

  await names.first().tap()
  await expect(page.getByText('楼栋党小组长的一天')).toBeVisible()
  expect((await platform.sent('specialLydjList')).map(({ values }) => values.categoryTag)).toEqual(['城市社区'])
})

test('the picked issue of the bulletin is still there after an article', async ({ page, platform }) => {
  await page.goto('/?as=1001#/groupInfoList')
  const issue = page.locator('.head-btn')
  await expect(issue).toHaveText(/\d/)
  const newest = await issue.innerText()
  const picked = newest === '第3期' ? 6 : 3
  await issue.tap()
  await page.getByLabel('上一年').tap()
  await page.getByText(`${picked}期`, { exact: true }).tap()
  await page.getByText('确认').tap()
  await expect(issue).toHaveText(`第${picked}期`)

  await page.locator('.has-children').first().tap({ position: { x: 20, y: 10 } })
  await page.getByText('干部下沉一线，问题就地销号').tap()
  await expect(page.getByText('阅读量')).toBeVisible()
  await back(page)
  await expect(issue).toHaveText(`第${picked}期`)
  expect(await platform.sent('groupInfoContentInfo')).toHaveLength(1)
  expect(await platform.sent('catalogInfoByGroupId')).toHaveLength(2)

  // From elsewhere it opens with the newest issue again, and counts a visit.
  await page.goto('/?as=1001#/home')
  await page.locator('.platform').waitFor()
  await page.goto('/?as=1001#/groupInfoList')
  await expect(issue).toHaveText(newest)
  expect(await platform.sent('groupInfoClickAdd')).toHaveLength(2)
})
