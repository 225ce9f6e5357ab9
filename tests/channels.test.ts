/*
 * Follows platforms and domains as the member 1001 and reads the bulletin, comparing what the rows
 * show with the requests that were sent. The platform fixture refuses, fails or delays an
 * operation first, and the counts at the end show which taps led to a request and which pages were
 * kept.
 */
import { back, button, expect, row, test } from './platform'

test('a platform is followed once, and lists its articles', async ({ page, platform }) => {
  await page.goto('/?as=1001#/otherPlatform')
  const beiling = row(page, '北岭镇')
  await expect(beiling).toContainText(/被关注数：\d/)
  // The first number in the row is the count of followers. The check before it waits until a digit
  // is there, so the text is not read too early.
  const followers = Number(/\d+/.exec(await beiling.innerText()))

  await platform.refuse('addUserChannelDeptOne', '关注已达上限', 1)
  await button(beiling, '+ 关注').tap()
  await page.getByText('关注已达上限').waitFor()

  // One that waits for its answer keeps nobody from following another. The rows know by themselves who is followed.
  await platform.fail('currentDeptUserPage', 502)
  await platform.delay('addUserChannelDeptOne', 1000)
  await button(beiling, '+ 关注').dblclick()
  await button(row(page, '市直机关'), '+ 关注').tap()
  await expect(beiling).toContainText(`被关注数：${followers + 1}- 取消关注`)
  await button(row(page, '市直机关'), '- 取消关注').waitFor()
  // One refused request, one for 北岭镇 and one for 市直机关. The second tap of the double tap sent
  // nothing, as the first was still waiting.
  expect(await platform.sent('addUserChannelDeptOne')).toHaveLength(3)

  await beiling.tap()
  await expect(page.getByRole('heading', { name: '北岭镇', exact: true })).toBeVisible()
  await expect(page.getByText('北岭镇：把党课开到稻田边')).toBeVisible()
})

test('a followed domain moves up, and its articles are asked for by category', async ({ page, platform }) => {
  await page.goto('/?as=1001#/domainPlatform')
  const domains = page.getByRole('group')
  await expect(domains).toHaveText([/^机关/, /^农村/, /^城市/, /^学校/, /^国企/, /^非公/, /^党员/, /^其他/])
  await button(row(page, '城市'), '+ 关注').tap()
  await expect(domains.first()).toHaveText(/^城市/)

  await domains.first().tap()
  await expect(page.getByText('楼栋党小组长的一天')).toBeVisible()
  expect((await platform.sent('specialLydjList')).map(({ values }) => values.categoryTag)).toEqual(['城市社区'])
})

test('the picked issue of the bulletin is still there after an article', async ({ page, platform }) => {
  await page.goto('/?as=1001#/groupInfoList')
  const issue = page.getByRole('button', { name: /^第\d*期$/ })
  await expect(issue).toHaveText(/\d/)
  const newest = await issue.innerText()
  // Whatever the newest issue is, the picked one differs from it, so a page that fell back to the
  // newest would be noticed.
  const picked = newest === '第3期' ? 6 : 3
  await issue.tap()
  await button(page, '上一年').tap()
  await button(page, `${picked}期`).tap()
  await button(page, '确认').tap()
  await expect(issue).toHaveText(`第${picked}期`)

  // A heading opens nothing.
  await page.getByText('要闻要情').tap({ position: { x: 20, y: 10 } })
  await page.getByText('干部下沉一线，问题就地销号').tap()
  await expect(page.getByText('阅读量')).toBeVisible()
  await back(page)
  await expect(issue).toHaveText(`第${picked}期`)
  expect(await platform.sent('groupInfoContentInfo')).toHaveLength(1)
  // The catalogue was asked for twice, for the newest issue and for the picked one. Coming back
  // from the article asked for nothing more.
  expect(await platform.sent('catalogInfoByGroupId')).toHaveLength(2)

  // From elsewhere it opens with the newest issue again, and counts a visit.
  await page.goto('/?as=1001#/home')
  await page.getByText('岚桥播客').waitFor()
  await page.goto('/?as=1001#/groupInfoList')
  await expect(issue).toHaveText(newest)
  await expect.poll(() => platform.sent('groupInfoClickAdd')).toHaveLength(2)
})
