/*
 * Takes a member through the volunteer service: finding a project, applying for a post and giving
 * it back, reading notices and looking through the own projects. The first two tests enter through
 * the home screen, because the rights have to be in localStorage before the hub opens; the third
 * goes straight to its list. Lists are checked by what they show and in part by the requests
 * behind them, so that asking too often is noticed too.
 */
import type { Page } from '@playwright/test'
import { back, button, expect, test } from './platform'

const projects = (page: Page) => page.getByRole('article')
const project = (page: Page, name: string) => projects(page).filter({ hasText: name })
/** The rights of the volunteer service come with the home screen. */
async function enter(page: Page, user: number) {
  await page.goto(`/?as=${user}#/home`)
  // Waits until both rights stand in the stored text, `sfzzdy` ahead of `ifCenter`. As long as
  // nothing is stored the pattern meets an empty string and the wait goes on.
  await page.waitForFunction(() => /"sfzzdy":true.*"ifCenter":true/.test(localStorage.getItem('kiosk_sbdUserPermission') ?? ''))
  await page.evaluate(() => { location.hash = '#/sbdHomeMgr' })
}

test('a member finds a project in the square, applies for a post and gives it back', async ({ page, platform }) => {
  await enter(page, 1001)
  await button(page, '心愿广场').tap()
  await expect(project(page, '清河护岸')).toBeVisible()

  await button(page, '服务区域').tap()
  await page.getByText('澄湖区', { exact: true }).tap()
  await page.getByText('澄湖街道', { exact: true }).tap()
  await button(page, '确定').tap()
  await button(page, '服务时间').tap()
  await button(page, '立即提交').tap()
  // Confirming without any time has to be refused with a message and leave the picker open for the
  // choice that follows.
  await page.getByText('请选择服务时间').waitFor()
  for (const day of ['周一', '周二', '周三', '周四', '周五', '周六', '周日'])
    await page.getByRole('button', { name: `${day}-下午` }).tap()
  await button(page, '立即提交').tap()
  await button(page, '服务类型').tap()
  await button(page, '确定').tap()
  await expect(projects(page)).toHaveCount(1)
  // The unfiltered list was asked for once, at the start. Filters go to a request of their own,
  // whose last call has to carry area, times and type together.
  expect(await platform.sent('getZyxmlb')).toHaveLength(1)
  const { values } = (await platform.sent('getZyxmcxlb')).pop()!
  expect(values).toMatchObject({ userId: '1001', keyWord: null, ssqyId: '', ssxzjdId: '111', sssqId: '', projectType: '1,11', page: 1, limit: 10 })
  expect(values.fwsjList[0]).toEqual({ weekDay: '1', type: '2', xqAndSjdText: '周一-下午' })

  await project(page, '清河护岸').tap()
  await button(page, '立即报名').tap()
  await page.getByText('物资保障', { exact: true }).tap()
  // One refusal: the member must be able to apply again at once, and the second attempt goes
  // through.
  await platform.refuse('sbdProjecctXmbm', '该岗位已招满', 1)
  await button(page, '确定').tap()
  await page.getByText('该岗位已招满').waitFor()
  await button(page, '立即报名').tap()
  await page.getByText('物资保障', { exact: true }).tap()
  await button(page, '确定').tap()
  await page.getByText('报名成功').waitFor()

  // The square is as it was left, and knows of the application.
  await expect(button(page, '澄湖街道')).toBeVisible()
  await expect(project(page, '清河护岸')).toContainText('已报名')
  await project(page, '清河护岸').tap()
  await button(page, '取消报名').tap()
  await button(page, '确定').tap()
  await page.getByText('已取消报名').waitFor()
  await expect(project(page, '清河护岸')).not.toContainText('已报名')
  // No post is chosen when giving back, so its id has to come from the application made before.
  expect((await platform.sent('sbdProjecctQxbm'))[0].values).toEqual({ projectId: 'project-1', userId: '1001', gwId: 'project-1-2' })

  await button(page, '重置').tap()
  await expect(projects(page)).toHaveCount(10)
  await projects(page).last().scrollIntoViewIfNeeded()
  await expect(projects(page)).toHaveCount(16)
  await project(page, '迎新春写春联').tap()
  await back(page)
  // One request came at the start, two after the reset for 10 and 6 projects, and two more on the
  // return, which reads both pages again. The project that was opened must still be in view
  // afterwards.
  await expect.poll(async () => (await platform.sent('getZyxmlb')).length).toBe(5)
  await expect(project(page, '迎新春写春联')).toBeInViewport()
})

test('the hub shows what the user may do, and the latest notice until it is read', async ({ page }) => {
  await enter(page, 1001)
  const tiles = page.getByRole('navigation').getByRole('button')
  await expect(tiles).toHaveText(['党员报到', '心愿广场', '服务动态', '个人中心'])
  await page.getByText('本周六的清河护岸行动').tap()

  // Matches the bare title or one followed by a bracket, so the heading is found with and without
  // a count.
  const title = page.getByRole('heading', { name: /^通知消息(\(|$)/ })
  await expect(title).toHaveText('通知消息(12)')
  await page.getByRole('group').first().tap()
  await expect(page.getByText(/澄湖绿道西门/)).toBeVisible()
  await back(page)
  await expect(title).toHaveText('通知消息(11)')
  await expect(page.getByRole('group').first()).toContainText('已读')
  await page.goBack()
  // The tiles are awaited first, since a hub that is still empty would pass the next check at
  // once.
  await expect(tiles).toHaveCount(4)
  await expect(page.getByText('本周六的清河护岸行动')).toHaveCount(0)
})

test('my projects open with the tab that was asked for, and only with its projects', async ({ page, platform }) => {
  await page.goto('/?as=1001#/myApplyProjectList?label=已结束')
  await expect(project(page, '松溪村道')).toContainText('已报名')
  // A single request with `ywType` 5 shows that the tab named in the address was set before
  // anything was loaded. Starting with another tab would add a second entry.
  expect((await platform.sent('getSbdDycyxm')).map(({ values }) => values)).toEqual([{ page: 1, limit: 10, ywType: 5, keyWord: null }])
  await page.getByRole('tab', { name: '已归档' }).tap()
  await expect(project(page, '迎新春写春联')).toBeVisible()
  await page.getByPlaceholder('请输入关键字检索').fill('茶园')
  await button(page, '搜索').tap()
  await page.getByText('暂无数据').waitFor()
})
