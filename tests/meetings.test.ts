/*
 * Follows meetings from the list to cancelling, signing in and registering, as a member and as the
 * secretary. The `as` in the address picks the user, and a changed value loads the app anew,
 * whereas a changed hash leaves it running with what it remembers. The tests look at the screen
 * first and then at the requests `platform` recorded, which shows whether a list was kept or
 * loaded again and what a form really sent.
 */
import type { Page } from '@playwright/test'
import { back, button, expect, row, sure, test } from './platform'

/**
 * Matches part of the text, so several meetings may fit; callers with a broad word pick `first` or
 * `last`.
 */
const meetingOf = (page: Page, theme: string) => page.getByRole('article').filter({ hasText: theme })
const picture = { name: 'hall.png', mimeType: 'image/png', buffer: Buffer.from('hall') }

test('a list comes back from a meeting as it was, and afresh from elsewhere', async ({ page, platform }) => {
  await page.goto('/?as=1001#/sanhuiyike/shyk')
  await expect(page.getByRole('tab', { name: '已完成' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText('发起')).toBeHidden()
  await page.getByPlaceholder('请输入关键字搜索').fill('支部')
  await button(page, '搜索').tap()
  const meeting = meetingOf(page, '支部').last()
  await meeting.scrollIntoViewIfNeeded()
  // Measured after scrolling, as the exact height at which the meeting has to stand again after
  // the return.
  const { y } = (await meeting.boundingBox())!

  await meeting.tap()
  await expect(page.getByRole('heading', { name: '议程' })).toBeVisible()
  await back(page)
  await expect.poll(async () => (await meeting.boundingBox())?.y).toBe(y)
  // A request for page 1 marks a list begun from scratch: one on opening, one for the search. A
  // third would mean that coming back had reloaded it. Later pages, fetched by scrolling, don't
  // count.
  const starts = (await platform.sent('meet_doneList')).filter(({ values }) => values.pageNo === 1)
  expect(starts.map(({ values }) => values.theme)).toEqual(['', '支部'])

  // Behind another tab it was loaded again, and began at its top.
  await page.getByRole('tab', { name: '待完成' }).tap()
  await page.getByRole('tab', { name: '已完成' }).tap()
  const newest = meetingOf(page, '支部').first()
  await newest.tap()
  await back(page)
  await expect(newest).toBeInViewport({ ratio: 1 })

  await page.goto('/?as=1001#/sanhuiyike/ztdr')
  await expect(meetingOf(page, '档案馆').first()).toBeVisible()
  // Only the hash changed, so the app still knew the search word 支部; the other list has to ask
  // with an empty theme all the same.
  expect((await platform.sent('meet_doneList')).pop()?.values).toMatchObject({ type: 'ztdr', theme: '', pageNo: 1 })
})

test('the secretary calls a meeting off, until an hour before it', async ({ page, platform }) => {
  await page.goto('/?as=1002#/sanhuiyike/shyk')
  const words = page.getByPlaceholder('请输入关键字搜索')
  await words.fill('党课')
  await page.getByRole('tab', { name: '待完成' }).tap()
  const meeting = meetingOf(page, '市委全会精神')
  const cancel = button(meeting, '取消')
  await expect(meetingOf(page, '网格里的民情')).toBeVisible()
  // Checked after the meeting is visible, because a button that has not been drawn yet counts as
  // hidden too.
  await expect(button(meetingOf(page, '网格里的民情'), '取消')).toBeHidden()

  const now = await page.evaluate(() => Date.now())
  await cancel.tap()
  await expect(page.getByText('确认取消？')).toBeVisible()
  // Seven days ahead, set while the question is already open: the hour has to be checked on
  // confirming, not just when the dialog appears.
  await page.clock.setFixedTime(now + 7 * 86_400_000)
  await sure(page)
  await expect(page.getByText('距离会议开始只剩一小时，无法取消会议！')).toBeVisible()
  expect(await platform.sent('meet_updateUndo')).toEqual([])

  // Back to the noted time, or the second try would be turned down like the first.
  await page.clock.setFixedTime(now)
  const tab = page.getByRole('tab', { name: /待完成/ })
  // The label carries the number: 待完成(5) gives 5, and after the cancellation 待完成(4) is expected.
  const count = Number(/\d+/.exec((await tab.textContent())!))
  await cancel.tap()
  await sure(page)
  await expect(meeting).toBeHidden()
  await expect(tab).toHaveText(`待完成(${count - 1})`)

  // What was typed for the other tab waits there.
  await expect(words).toHaveValue('')
  await page.getByRole('tab', { name: '已完成' }).tap()
  await expect(words).toHaveValue('党课')
})

test('who runs a meeting signs people in; a member only sees who is there', async ({ page, platform }) => {
  const open = async (as: string) => {
    await page.goto(`/?as=${as}#/sanhuiyike/shyk?tIndex=0`)
    await meetingOf(page, '最后一米').tap()
    await page.getByRole('tab', { name: '参加人员' }).tap()
    await expect(page.getByText('宋怀瑾')).toBeVisible()
  }
  const missing = button(page, '待签到')

  await open('1001')
  // An absence holds at once on an empty screen; it means something here because `open` waited for
  // a participant.
  await expect(missing).toHaveCount(0)
  await expect(page.getByText(/二维码|修改|添加参会人员/)).toHaveCount(0)

  // The reasons could not be had at first.
  await platform.refuse('findDictList', '字典服务维护中', 1)
  await open('1002')
  const count = await missing.count()
  await missing.last().tap()
  await page.getByText('忘带手机').tap()
  await sure(page)
  // One person fewer is missing, counted against the number before the tap.
  await expect(missing).toHaveCount(count - 1)
  expect((await platform.sent('meet_manualSign'))[0].values).toMatchObject({ caseType: '2' })

  await button(page, '二维码').tap()
  await expect(page.getByAltText('签到二维码')).toBeVisible()
})

test('a meeting is registered with pictures', async ({ page, platform }) => {
  await page.goto('/?as=1002#/sanhuiyike/shyk?tIndex=0')
  await platform.refuse('annexList', '资料服务维护中', 1)
  await meetingOf(page, '街道党代会').tap()
  await page.getByText('资料服务维护中，请点击重试').tap()
  await expect(page.getByText('暂无图片')).toBeVisible()
  await button(page, '添加会议资料').tap()
  const [pictures, files] = ['添加现场图片', '添加其他会议资料'].map(label => row(page, label).locator('input'))
  const send = button(page, '提交')

  // The spread keeps the type image/png and changes just the name. These files still have to go
  // out as type 2, so the field they were put into decides, not their MIME type.
  await files.setInputFiles([{ ...picture, name: 'minutes.pdf' }, { ...picture, name: 'votes.pdf' }])
  await expect(page.getByLabel('上传中')).toHaveCount(0)
  // Two documents are no substitute for a picture: the form must stay and say so.
  await send.tap()
  await expect(page.getByText('请至少上传一张现场图片！')).toBeVisible()

  await pictures.setInputFiles(picture)
  await expect(page.getByLabel('上传中')).toHaveCount(0)
  await send.tap()
  await sure(page)
  await expect(page.getByRole('heading', { name: '三会一课' })).toBeVisible()
  const [{ values }] = await platform.sent('meet_optSaveOver')
  // Sorted, since the order of the uploads is not fixed. Each string joins type and name, as in 3
  // hall.png for the picture.
  expect(values.annexVoList.map(({ fileName, type }: Record<string, string>) => `${type} ${fileName}`).sort())
    .toEqual(['2 minutes.pdf', '2 votes.pdf', '3 hall.png'])

  await page.getByRole('tab', { name: '已完成' }).tap()
  await expect(meetingOf(page, '街道党代会')).toContainText('已登记')
})
