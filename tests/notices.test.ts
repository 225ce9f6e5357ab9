/*
 * Covers writing, reading, answering and deleting notices, and the inbox that announces them. The
 * sender is chosen by `as`: a committee, a branch or a plain member, each with other choices on
 * the screen. Requests are held back or delayed to catch taps that come too early or twice, and
 * the recorded ones show what was sent and that lists were not loaded again. `remove` does the
 * whole deletion, including the confirmation, for the tests of both lists.
 */
import type { Locator } from '@playwright/test'
import { back, button, drag, expect, holdBack, row, sure, test } from './platform'

/** Swiped to the left, a message offers this. */
async function remove(message: Locator) {
  // The button is tapped only after the swipe that brings it out.
  await drag(message, { x: -120 })
  await button(message, '删除').tap()
  await sure(message.page())
}

test('a committee writes to members; the notice waits for its files and goes out once', async ({ page, platform }) => {
  await page.goto('/?as=1003#/noticeNotice')
  await button(page, '+新增').tap()
  await button(page, '党员通知').tap()
  await page.getByPlaceholder('请输入标题').fill('周末清扫河道')
  await row(page, '是否反馈').tap()
  await button(page, '是').tap()
  await button(page, '增加').tap()

  // Who was picked before a search stays picked.
  await row(page, '选择人员').tap()
  // The second search takes the first name out of sight, yet both have to be in the result.
  for (const name of ['沈予安', '叶清和']) {
    await page.getByPlaceholder('姓名搜索').fill(name)
    await page.getByRole('checkbox', { name }).tap()
  }
  await button(page, '确定').tap()
  await expect(page.getByText('沈予安,叶清和')).toBeVisible()
  // Choosing people is a screen of its own; what was typed before has to survive the way there and
  // back.
  await expect(page.getByPlaceholder('请输入标题')).toHaveValue('周末清扫河道')

  await page.getByPlaceholder('请填写通知内容').fill('自带手套。')
  await page.getByRole('tab', { name: '通知附件' }).tap()
  // Keeps the uploads unfinished, so that deleting and submitting both happen while they run.
  const upload = await holdBack(page, '**/sysFile/save')
  await row(page, '通知附件').locator('input').setInputFiles(['a.txt', 'b.txt', 'c.txt'].map(name => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })))
  // Takes out b.txt, the second of three, before its upload is done; it must be missing from the
  // notice later.
  await page.getByLabel('删除').nth(1).tap()
  await button(page, '提交').tap()
  await page.getByText('文件上传中，请稍候···').waitFor()
  upload()
  await expect(page.getByLabel('上传中')).toHaveCount(0)

  // Half a second keeps the first request open while the second tap of the double tap arrives.
  await platform.delay('optSaveNodeMsgAdd', 500)
  await button(page, '提交').dblclick()
  await page.getByRole('tab', { name: '我的发起' }).tap()
  await expect(row(page, '周末清扫河道')).toHaveCount(1)

  const sent = await platform.sent('optSaveNodeMsgAdd')
  expect(sent).toHaveLength(1)
  // The attachments travel as JSON text and are compared apart. The rest is compared as a whole,
  // so an additional field would fail too.
  const { annexInfo, ...values } = sent[0].values
  expect(values).toEqual({
    title: '周末清扫河道',
    nodeMsg: '自带手套。',
    dataScope: 'custom',
    assignUserIds: '1001,1012',
    feedBack: '1',
    mustRead: '0',
    sendSms: '0',
    sendOrigin: '2',
    laterHourFeedback: 1,
  })
  const files = JSON.parse(annexInfo)
  // Sorted, because the uploads may finish in any order.
  expect(files.map(({ filename }: { filename: string }) => filename).sort()).toEqual(['a.txt', 'c.txt'])
  // Each file holds its own name, and a.txt or c.txt makes 5 bytes.
  expect(files[0]).toEqual({ fileid: expect.any(String), filename: expect.any(String), totalBytes: 5, type: '1' })
})

test('a notice to organisations is addressed by their names', async ({ page, platform }) => {
  await page.goto('/?as=1003#/noticeNotice')
  await button(page, '+新增').tap()
  await button(page, '组织通知').tap()
  await row(page, '通知范围').tap()
  await expect(page.getByRole('checkbox')).toHaveCount(3)
  await page.getByPlaceholder('组织搜索').fill('柳岸')
  // The search narrows three organisations to one before 全选 is tapped.
  await expect(page.getByRole('checkbox')).toHaveCount(1)
  await page.getByText('全选').tap()
  await button(page, '确定').tap()
  await expect(page.getByText('柳岸社区党支部')).toBeVisible()
  // Among persons there is nothing to find.
  expect(await platform.sent('findNextAllUserList')).toEqual([])
})

test('a branch writes to its own members, also when the phone had to load the app again', async ({ page }) => {
  await page.goto('/?as=1002#/noticeNotice')
  await button(page, '+新增').tap()
  await expect(row(page, '通知范围')).toContainText('本党支部人员')
  // Loses what the app held in memory; the branch and its seven members have to be found again
  // from the address and the session.
  await page.reload()
  await row(page, '通知范围').tap()
  await expect(page.getByRole('checkbox', { name: '望桥社区第一党支部' })).toHaveCount(7)
})

test('a member reads a notice, answers it, and finds the list as it was', async ({ page, platform }) => {
  await page.goto('/?as=1001#/noticeNotice')
  const notice = row(page, '关于召开全市基层党建工作推进会的通知')
  await expect(notice).toContainText('未读')
  await expect(page.getByText('我的发起')).toHaveCount(0)
  await notice.tap()
  await expect(button(page, '反馈')).toBeVisible()
  // Another notice comes over this one. The question must not be answered there.
  await page.evaluate(() => (window as any).H5Open(13, 'notice-4'))
  await expect(page.getByRole('article')).toContainText('本周主题党日集合时间')
  await expect(button(page, '反馈')).toBeHidden()
  await back(page)
  // Offered again after the return, so the notice in between has not used it up.
  await button(page, '反馈').tap()
  await page.getByPlaceholder('请选择反馈类型').tap()
  await button(page, '已知悉').tap()
  await button(page, '提交').tap()
  await page.getByText('操作完成！').waitFor()
  await back(page)
  await expect(notice).toContainText('已读')
  // The list was loaded once; 已读 was entered in the row it already had.
  expect(await platform.sent('myReceiveList')).toHaveLength(1)

  // Answered and read: no question any more, but a look at the others.
  await notice.tap()
  await button(page, '通知情况').tap()
  // The step up to the parent takes in the state beside the name: read, and the answer given.
  await expect(page.getByText('沈予安').locator('..')).toContainText('已读已知悉')
})

test('a refused deletion keeps the notice', async ({ page, platform }) => {
  await page.goto('/?as=1001#/noticeNotice')
  const notice = row(page, '支部委员会即将任期届满')
  // Refused once, so the same swipe succeeds the second time.
  await platform.refuse('delMsgMyReceive', '通知尚未处理', 1)
  await remove(notice)
  await page.getByText('通知尚未处理').waitFor()
  await expect(notice).toBeVisible()
  await remove(notice)
  await page.getByText('删除成功').waitFor()
  await expect(notice).toHaveCount(0)
})

test('the inbox opens each message with its own text and counts the unread ones', async ({ page, platform }) => {
  await page.goto('/?as=1001#/home')
  await button(page, '通知消息').tap()
  const title = page.getByRole('heading', { name: /^通知消息\(/ })
  // Strips all but the digits: 通知消息(7) gives 7.
  const unread = Number((await title.innerText()).replace(/\D/g, ''))

  await row(page, '本年度学时还差12学时').tap()
  await expect(page.getByRole('article')).toContainText('距离40学时的要求还差12学时')
  await page.evaluate(() => (window as any).H5Open(13, 'notice-4'))
  await expect(page.getByRole('article')).toContainText('本周主题党日集合时间')
  await back(page)
  // The first message is back with its own text, not with that of the notice that lay over it.
  await expect(page.getByRole('article')).toContainText('距离40学时的要求还差12学时')
  await back(page)
  // One less for the message that was read; the notice opened over it does not lower the number.
  await expect(title).toHaveText(`通知消息(${unread - 1})`)
  await expect(row(page, '本年度学时还差12学时')).toContainText('已读')

  // Behind a notice of the party the list is built anew, and finds its place.
  const older = row(page, '请完成“每日一答”本周题目')
  await older.tap()
  await expect(page.getByRole('article')).toContainText('请在周日前完成本周题目')
  await back(page)
  await expect(older).toBeInViewport()

  // Only what announces a notice is one to be deleted with it.
  for (const text of ['本年度学时还差12学时', '关于召开全市基层党建工作推进会的通知']) {
    await remove(row(page, text))
    await expect(row(page, text)).toHaveCount(0)
  }
  // Both messages are gone from the inbox, but just the second stood for a notice, so a single
  // `msgId` is sent.
  await expect.poll(async () => (await platform.sent('delMsgMyReceive')).map(({ values }) => values.msgId)).toEqual(['notice-1'])
  // One less than before, though two messages went: the one already read had left the count
  // earlier.
  await expect(title).toHaveText(`通知消息(${unread - 2})`)
})
