/*
 * Walks through the user's own screens: the personal centre, history and collection, points, and
 * honours. Most tests script an answer or a refusal first, act, and then compare the recorded
 * requests with what the screen shows. Scripted answers with a number are used up after that many
 * requests, and later ones get the platform's usual data, so the order of visits matters.
 */
import { back, button, expect, sure, test } from './platform'

/**
 * `id` and `contentId` differ on purpose, entry-video002 against video002, so that a request shows
 * which of them was sent.
 */
const entry = (contentId: string, newsType: number, title: string) => ({ id: `entry-${contentId}`, contentId, newsType, title, createTime: '2026-03-01 08:00:00' })

test('the personal centre leads to the branch, the points and the banner\'s screen', async ({ page, platform }) => {
  await platform.reply('dynamicBannerList', { code: 0, data: [{ id: '1', picUrl: '/storage/samples/scene-1.svg', link: 'setting', linkType: 'inlink' }] })
  // Refused once: the first tap on 我的支部 leads nowhere and leaves the banner usable, the second one
  // opens the branch.
  await platform.refuse('getOrgInfoByUser', '暂无支部', 1)
  await page.goto('/?as=1001#/personalcenter')
  await button(page, '我的支部').tap()
  await button(page, '专题活动').tap()
  await expect(page).toHaveURL(/setting/)
  await back(page)
  await button(page, '我的支部').tap()
  await expect(page).toHaveURL(/branchSpace\/101/)
  await back(page)
  await button(page, '积分').tap()
  await expect(page.getByText('当前积分，继续努力')).toBeVisible()
})

test('each kind of entry opens as what it is; a collection is deleted by its content', async ({ page, platform }) => {
  // An article, a film and a kind the app has no screen for.
  const entries = [entry('5003', 0, '一篇文章'), entry('video002', 1, '一部影片'), entry('5008', 9, '别的')]
  await platform.reply('browseHistoryPage', { code: 0, data: entries }, 1)
  await page.goto('/?as=1001#/browseHistory')
  await page.getByText('别的').tap()
  // This address was there before the tap too; that the next entry can still be tapped confirms
  // that the list stayed.
  await expect(page).toHaveURL(/browseHistory/)
  await page.getByText('一篇文章').tap()
  await expect(page).toHaveURL(/mistbridgeNewsDetail\/5003/)

  // Two answers: one for the first load, one for the reload after deleting. That is why the
  // deleted film is still there to be tapped, and why the third load, after `goBack`, shows other
  // entries.
  await platform.reply('myCollectionPage', { code: 0, data: entries }, 2)
  await page.goto('/?as=1001#/myCollection')
  await page.getByRole('article').filter({ hasText: '一部影片' }).getByRole('button', { name: '删除' }).tap()
  await sure(page)
  await expect.poll(async () => (await platform.sent('deleteMultiple')).map(({ values }) => values)).toEqual([{ ids: ['video002'] }])
  await expect.poll(async () => (await platform.sent('myCollectionPage')).length).toBe(2)
  await page.getByText('一部影片').tap()
  await expect(page).toHaveURL(/videoDetail\?id=video002/)
  await page.goBack()
  await page.getByText('松溪村党员带头拆旧建新').tap()
  await expect(page.getByRole('heading', { name: '收藏内容' })).toBeVisible()
})

test('points are asked for by day and by month', async ({ page, platform }) => {
  // Worked out in the page, so that its clock and time zone count. The Swedish format gives
  // year-month-day with leading zeros: on 5 January 2026 the parts are 2026, 01, 05, and the third
  // of the month before is 2025, 12, 03.
  const [today, before] = await page.evaluate(() => {
    const now = new Date()
    return [now, new Date(now.getFullYear(), now.getMonth() - 1, 3)].map(date => date.toLocaleDateString('sv').split('-'))
  })
  await page.goto('/?as=1001#/scoreDetail')
  await button(page, '展开').tap()
  await button(page, '上一月').tap()
  await button(page, '3').tap()
  // Exactly two requests: one on opening for today, one for the chosen day. Paging to the month
  // before asks for nothing by itself.
  await expect.poll(async () => (await platform.sent('detailList')).map(({ values }) => values)).toEqual([
    { userId: '1001', year: today[0], month: today[1], day: today[2] },
    { userId: '1001', year: before[0], month: before[1], day: '03' },
  ])
  expect(await platform.sent('subDetail')).toEqual([])

  // A quiz is paid for in no store.
  await platform.reply('subDetail', { code: 0, data: [{ mallName: '书房', name: '月卡', score: 120, createTime: '2026-01-02' }, { mallName: null, name: '补答题', score: 30, createTime: '2026-01-01' }] })
  await page.getByRole('tab', { name: '积分使用' }).tap()
  // 120 and 30 make 150. An entry without a store shows its name alone, with no dash before it.
  await expect(page.getByText('消费150积分')).toBeVisible()
  await expect(page.getByText('书房-月卡')).toBeVisible()
  await expect(page.getByText('补答题', { exact: true })).toBeVisible()
  await expect(button(page, '统计汇总')).toHaveCount(0)
  // Here the year goes out as a number, while `detailList` gets it as text; the month keeps its
  // leading zero in both.
  expect((await platform.sent('subDetail'))[0].values).toMatchObject({ userId: '1001', year: Number(today[0]), month: today[1] })

  await page.getByRole('tab', { name: '积分获取' }).tap()
  await button(page, '统计汇总').tap()
  await page.getByRole('heading', { name: '积分明细汇总' }).waitFor()
  await button(page, '上一月').tap()
  // `Number` drops the zero that the request keeps: 03 is shown as 3月.
  await expect(page.getByRole('heading', { name: `${before[0]}年${Number(before[1])}月` })).toBeVisible()
  // An empty day asks for the whole month.
  await expect.poll(async () => (await platform.sent('detailList')).pop()!.values).toMatchObject({ year: before[0], month: before[1], day: '' })
})

test('an honour is added with its proofs, corrected and deleted', async ({ page, platform }) => {
  await page.goto('/?as=1002#/myHonor')
  await button(page, '+ 添加').tap()
  const submit = button(page, '提交')
  const day = page.getByPlaceholder('请选择颁奖时间')
  await page.getByPlaceholder('请输入荣誉名称').fill('优秀志愿者')
  await submit.tap()
  await page.getByText('颁奖单位不能为空！').waitFor()
  await page.getByPlaceholder('请输入颁奖单位').fill('望桥社区')
  await day.tap()
  // Confirmed without choosing, so the picker's own day is taken.
  await button(page, '确定').tap()
  await page.locator('input[type=file]').setInputFiles(['a.png', 'b.png', 'c.pdf'].map(name => ({ name, mimeType: '', buffer: Buffer.from(name) })))
  // Deleted without waiting for the uploads, which must not bring it back when they finish.
  await page.getByRole('listitem').filter({ has: page.getByAltText('b.png') }).getByRole('button', { name: '删除' }).tap()
  await expect(page.getByRole('status', { name: '上传中' })).toHaveCount(0)
  await submit.tap()
  await page.getByText('上传个人荣誉成功！').waitFor()
  const [{ values }] = await platform.sent('honorInfo')
  expect(values).toMatchObject({ honorName: '优秀志愿者', awardCompany: '望桥社区', limit: 200 })
  // Three files less the deleted one leave two. The set makes sure that they are different: one
  // upload entered twice would give 1.
  expect(new Set(values.files.split(',')).size).toBe(2)
  expect(new Set(values.filesOssUrl.split(',')).size).toBe(2)

  await page.getByText('优秀志愿者').tap()
  await expect(button(page, '查看图片')).toHaveCount(2)
  // Clearing the day must stop the correction just as a missing field stops a new entry.
  await day.fill('')
  await button(page, '保存').tap()
  await page.getByText('颁奖时间不能为空！').waitFor()
  await day.fill('2025-05-04')
  await button(page, '保存').tap()
  await page.getByText('颁奖时间：2025年05月04日').waitFor()

  await button(page, '删除').tap()
  await sure(page)
  await expect(page.getByText('暂无数据')).toBeVisible()
})
