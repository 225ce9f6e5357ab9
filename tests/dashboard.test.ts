/*
 * Covers the party-affairs dashboard and the screens behind it: completion rings, branch,
 * scanning, ranking, knowledge list and search. The tests sign in as different users through `as`,
 * because rights decide what is shown. Refusals, delays and a lost network are set just before the
 * step that should meet them, and afterwards the tests check both the message and that the user
 * can go on. In the list and search tests the whole series of requests is compared, so one too
 * many fails as surely as one missing.
 */
import type { Page } from '@playwright/test'
import { back, button, expect, test } from './platform'

/**
 * Finds a ring by the text in it, so its place in the list doesn't matter.
 */
const ring = (page: Page, kind: string) => page.getByRole('listitem').filter({ hasText: kind })

test('the dashboard opens its screens, and shows what it knew when the server refuses', async ({ page, platform }) => {
  await page.goto('/?as=1001#/partyAffairs')
  // An array has to match the number and the order of the items. The `^` matters, since "100%" and
  // other round figures contain "0%" too.
  await expect(page.getByRole('listitem').filter({ hasText: '完成率' })).toHaveText([/^100%/, /^75%/, /^58%/, /^0%/])
  await expect(page.getByRole('definition').first()).toHaveText('008642')
  // User 1003 sees this text in the ranking test below; user 1001 has no right to compare.
  await expect(page.getByText('村（社区）')).toBeHidden()

  await page.getByText('组织生活', { exact: true }).tap()
  await page.getByText('三会一课').tap()
  await expect(page).toHaveURL(/#\/sanhuiyike\/shyk$/)
  // The way back has to find the dialog open again, not the bare dashboard.
  await back(page)
  await expect(page.getByRole('dialog')).toContainText('主题党日')
  await page.getByLabel('关闭').tap()

  await page.getByText('e支部').tap()
  await expect(page).toHaveURL(/#\/branchSpace\/101$/)

  // Set only after the first load has succeeded, so there are figures to fall back on. The 58%
  // below is the third value of the list checked at the start.
  await platform.refuse('complete', '统计服务维护中')
  await platform.refuse('getOrgInfoByUser', '支部服务维护中')
  await page.goBack()
  await expect(page.getByText('统计服务维护中')).toBeVisible()
  await expect(ring(page, '党小组会')).toContainText('58%')
  await expect(page.getByText('望桥社区第一党支部')).toBeVisible()
})

test('who may not see the dashboard is told so, and whose question got no answer is told why', async ({ page, platform }) => {
  await page.goto('/?as=1001#/special')
  // The same button is tapped four times: refused, answered with 430, without a network, and at
  // last let through. Each prepared failure counts for one request, so the next tap meets the next
  // case.
  await platform.refuse('partyPrem', '没有党务权限', 1)
  await button(page, '党务').tap()
  await page.getByText('你没有权限访问').waitFor()
  await platform.fail('partyPrem', 430, {}, 1)
  await button(page, '党务').tap()
  await page.getByText('系统时间错误').waitFor()
  await page.context().setOffline(true)
  await button(page, '党务').tap()
  await page.getByText('网络异常，请稍候再试').waitFor()
  // The last tap must ask again and get in, so no earlier failure may be kept as the answer.
  await page.context().setOffline(false)
  await button(page, '党务').tap()
  await expect(page).toHaveURL(/#\/partyAffairs$/)
})

test('on a bad network "e支部" still opens what the user has there, and the branch can be asked for again', async ({ page, platform }) => {
  // Prepared before the page opens, because the requests go out while it loads.
  await platform.refuse('getOrgInfoByUser', '支部服务维护中', 1)
  await platform.delay('getDwxxByZbsjId', 3000)
  await page.goto('/?as=1006#/partyAffairs')
  await page.getByText('支部服务维护中，请点击重试').tap()
  // Steps up to the parent, since the hint to try again stands beside the label. Its going shows
  // that the second request has brought the branch.
  await expect(page.getByText('支部空间').locator('..')).not.toContainText('请点击重试')
  await page.getByText('e支部').tap()
  await expect(page).toHaveURL(/#\/eBranch\//)
})

test('what the phone has scanned signs the user in, even when it had to load the app again for it', async ({ page }) => {
  await page.goto('/?as=1001#/partyAffairs')
  await expect(page.getByLabel('扫一扫')).toBeVisible()
  // Calls the function the phone would call, without a tap on "扫一扫" first. The page has no scan of
  // its own to remember, just as after a fresh load. The result comes as a JSON string, not as an
  // object.
  await page.evaluate(() => window.returnScanResult!('{"orgLifeId":"101004","timestamp":1}'))
  await expect(page.getByText('签到成功')).toBeVisible()
})

test('who may compare the committees opens a ranking with the own one marked', async ({ page, platform }) => {
  // A ring that is tapped at once waits for the right.
  await platform.delay('zzshpmQx', 1000, 1)
  await page.goto('/?as=1003#/partyAffairs')
  await expect(page.getByText('村（社区）')).toBeVisible()
  await ring(page, '党小组会').tap()
  await expect(page.getByRole('heading', { name: '党小组会完成率排行榜' })).toBeVisible()
  await expect(page.locator('[aria-current=true]')).toContainText('澄湖街道党工委')
  // Nobody has chosen a quarter or a year, so both go out as empty strings rather than being left
  // out.
  expect((await platform.sent('dgwRank'))[0].values).toEqual({ dataQuarter: '', dataYear: '', type: 4 })

  await platform.refuse('dgwRank', '暂无权限')
  // A failed load has to end the loading text as well as offer another try.
  await page.reload()
  await expect(page.getByText('暂无权限，请点击重试')).toBeVisible()
  await expect(page.getByText('数据加载中...')).toBeHidden()
})

test('party-affairs knowledge: hot order, albums, and a list that waits behind its article', async ({ page, platform }) => {
  await page.goto('/?as=1001#/policyDocument/8')
  await page.getByText('党务热点').tap()
  const entries = page.getByRole('group')
  await expect(entries).toHaveCount(12)
  await entries.last().scrollIntoViewIfNeeded()
  await expect(entries).toHaveCount(22)
  // The usual order is loaded first, "党务热点" starts again at page 1, and scrolling asks for page 2
  // in the same order. That page adds 22 − 12 = 10 entries.
  expect((await platform.sent('specialList')).map(({ values: { pageNo, orderBy } }) => [pageNo, orderBy])).toEqual([[1, ''], [1, 'views_'], [2, 'views_']])

  await page.getByText('党内表决').tap()
  await expect(page).toHaveURL(/policyActivityDetail/)
  await expect(page.getByRole('heading', { name: '党务知识' })).toBeVisible()
  await back(page)
  // Being in the viewport asks for the old scroll position, not just for the old entries.
  await expect(page.getByText('党内表决')).toBeInViewport()

  await page.getByText('党内法规汇编').tap()
  await expect(page.getByText('党员教育管理工作条例要点')).toBeVisible()
  await back(page)
  await expect(entries).toHaveCount(22)
})

test('a search waits for the end of typing, and only what was meant is remembered', async ({ page, platform }) => {
  // Gives the words of every list request so far, in order. A search per keystroke or a repeated
  // one would show as an extra item.
  const asked = async () => (await platform.sent('specialList')).map(({ values }) => values.title)
  await page.goto('/?as=1001#/policyDocumentSearch?id=8')
  const field = page.getByPlaceholder('请输入搜索内容')
  // The placeholder has the same words, but `getByText` doesn't look at placeholders, so the match
  // below is the message.
  await field.press('Enter')
  await expect(page.getByText('请输入搜索内容')).toBeVisible()

  // Typing and submitting happen in one go inside the page, with no pause between them. The submit
  // searches, and the wait for the end of typing must not search a second time.
  await field.evaluate((input: HTMLInputElement) => {
    input.value = '党费'
    input.dispatchEvent(new Event('input'))
    input.form!.requestSubmit()
  })
  await expect(page.getByText('党费收缴、使用和管理问答')).toBeVisible()
  // Two inputs directly after each other: "换" is overtaken by "换届" before the wait is over and is
  // never asked for.
  await field.evaluate((input: HTMLInputElement) => ['换', '换届'].forEach((text) => {
    input.value = text
    input.dispatchEvent(new Event('input'))
  }))
  await expect(page.getByText('换届选举工作流程图解')).toBeVisible()
  expect(await asked()).toEqual(['党费', '换届'])

  await page.getByLabel('清空').tap()
  // "换届" was searched but never submitted, so it isn't remembered. "党费" was submitted.
  await expect(page.getByRole('listitem')).toHaveText(['党费'])
  await page.getByRole('listitem').tap()
  await page.getByText('党费收缴、使用和管理问答').tap()
  await expect(field).toBeHidden()
  await back(page)
  await expect(field).toHaveValue('党费')
  // Tapping the remembered word adds the third request. Coming back from the article adds none.
  expect(await asked()).toEqual(['党费', '换届', '党费'])
})
