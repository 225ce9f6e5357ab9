/*
 * Drives a member's video space in the browser: looking at works and deleting one, following an
 * author, and posting a new video. The three posting tests share the helpers `draft`, `pick`,
 * `frame` and `send`, which open the form, choose a film, wait for its picture and submit. Posting
 * runs through `createUploadVideo`, `sysFileSave` and `addOrUpdate` in that order, and the tests
 * stop it at different points. What the screen shows is checked against `platform.sent`, the
 * requests of one operation, and a claim that nothing was sent comes after a visible sign that its
 * moment has passed.
 */
import { readFileSync, truncateSync, writeFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { answered, back, button, expect, hold, holdBack, row, sure, test } from './platform'

/** A work in a grid. */
const tile = (page: Page, title: string) => page.getByRole('button', { name: title })

test('a member\'s own space: works by review, one deleted by a long press, the way to a followed author and back', async ({ page, platform }) => {
  await page.goto('/?as=1001#/microVideo?userId=1001')
  await expect(tile(page, '澄湖夜跑团')).toBeVisible()
  await page.getByText('审核中').tap()
  await tile(page, '桥头的夜').tap()
  // A work that is still being transcoded answers the tap with this text instead of the player.
  // The missing tile below shows that the filter replaces the list and doesn't add to it.
  await expect(page.getByText('转码中，请稍候...')).toBeVisible()
  await expect(tile(page, '澄湖夜跑团')).toBeHidden()
  const talk = tile(page, '茶馆里的微党课')
  await talk.tap()
  const player = page.getByRole('dialog', { name: '短视频' })
  await expect(player).toBeVisible()
  await page.getByLabel('关闭').tap()
  // Asks for the dialog to be gone from the page. `toBeHidden` would also pass for a player that
  // is merely out of sight.
  await expect(player).toHaveCount(0)

  // The same tile opened the player on a short tap above, so the two gestures have to be told
  // apart.
  await hold(talk)
  await expect(page.getByText('确定删除？')).toBeVisible()
  await sure(page)
  await expect(talk).toBeHidden()
  await expect(tile(page, '桥头的夜')).toBeVisible()
  // One inner list with one id means one request for one work. The neighbour that is still visible
  // shows the same on the screen.
  expect((await platform.sent('deleteNews')).map(({ values }) => values.ids)).toEqual([['41d29e019']])

  await page.getByRole('tab', { name: '关注' }).tap()
  await page.getByText('林若溪').tap()
  await expect(tile(page, '支部共建篮球赛')).toBeVisible()
  await button(page, '取消关注').tap()
  await sure(page)
  // Only the first request is refused. The button must keep its "+关注" after that, or the second
  // tap on the same locator would find nothing.
  await platform.refuse('smallVideoWatch', '关注服务忙', 1)
  const follow = button(page, '+关注')
  await follow.tap()
  await expect(page.getByText('关注服务忙')).toBeVisible()
  await follow.tap()
  await expect(page.getByText('取消关注')).toBeVisible()

  await back(page)
  await page.getByText('顾明远').tap()
  await expect(page.getByRole('heading', { name: '顾明远的播客空间' })).toBeVisible()
  await page.goBack()
  await expect(tile(page, '澄湖夜跑团')).toBeVisible()
})

/** Opens the form from the user's own space, with a film picked. */
async function draft(page: Page, film: string) {
  await page.getByText('发布视频').tap()
  await pick(page, film)
}
/**
 * Sets the file on the input itself, so no file chooser opens. A second call replaces the earlier
 * choice, which is how a refused film is exchanged for a good one.
 */
const pick = (page: Page, film: string) => row(page, '视频：').locator('input[type=file]').setInputFiles(film)
/** The film's first frame, as it stands for the film and as the cover. */
const frame = (page: Page) => expect(row(page, '视频封面').getByRole('img')).toBeVisible()
/**
 * Only taps and waits for no result, so a test can look at the form or go back while the upload is
 * under way.
 */
const send = (page: Page) => button(page, '提交作品').tap()

test('what cannot be posted says why, and the form is free again', async ({ page, platform }, info) => {
  await page.goto('/?as=1001#/microVideo?userId=1001')
  const tooLarge = info.outputPath('long.mp4')
  // `truncateSync` stretches the empty file with zero bytes to 50 × 1024 × 1024 = 52,428,800. A
  // file of exactly 50 MB is therefore refused already: the limit itself is not allowed.
  writeFileSync(tooLarge, '')
  truncateSync(tooLarge, 52_428_800)
  await draft(page, tooLarge)
  await expect(page.getByText('上传的视频文件大小超过最大值50MB，请重新上传！')).toBeVisible()
  // The form has neither a title nor an accepted film now, and it is the title that is asked for
  // first.
  await send(page)
  await expect(page.getByText('请填写标题')).toBeVisible()

  await page.getByPlaceholder('请填写标题').fill('夜校第一课')
  await pick(page, 'platform/media/scene-12.mp4')
  await frame(page)
  // Stops the upload at its first step. The progress text has to go as well, or the form would
  // look busy behind the message.
  await platform.refuse('createUploadVideo', '今日上传次数已用完', 1)
  await send(page)
  await expect(page.getByText('今日上传次数已用完')).toBeVisible()
  await expect(page.getByText('上传视频...')).toBeHidden()
  await sure(page)
  await expect(page.getByText('今日上传次数已用完')).toBeHidden()

  // This attempt gets past `createUploadVideo` and fails while the file is stored. The empty list
  // for `addOrUpdate` shows that publishing waits until the file is there.
  await platform.refuse('sysFileSave', '文件服务忙', 1)
  await send(page)
  await expect(page.getByText('文件服务忙')).toBeVisible()
  await expect(page.getByText('上传视频...')).toBeHidden()
  expect(await platform.sent('addOrUpdate')).toEqual([])

  // What is stored already is not sent again.
  await platform.refuse('addOrUpdate', '标题含有敏感词', 1)
  await send(page)
  await expect(page.getByText('标题含有敏感词')).toBeVisible()
  // Three attempts, two calls: the first was refused, the second accepted, and the third used what
  // the second had brought.
  expect(await platform.sent('createUploadVideo')).toHaveLength(2)
})

test('a video is posted once, in parts, with its first frame as the cover', async ({ page, platform }, info) => {
  await page.goto('/?as=1001#/microVideo?userId=1001')
  const film = info.outputPath('night.mp4')
  // The zero bytes behind the film make the file longer by 1,100,000 bytes, while its beginning
  // stays a playable film from which the first frame can be taken.
  writeFileSync(film, Buffer.concat([readFileSync('platform/media/scene-12.mp4'), Buffer.alloc(1_100_000)]))
  await draft(page, film)
  await frame(page)
  await page.getByPlaceholder('请填写标题').fill('夜校第一课')
  await page.getByText('岚桥故事大赛').tap()
  const question = page.getByText('确认放弃上传吗？')
  // Keeps publishing open until `goOn` is called. Without it "发布中..." could be over before the
  // test has gone back.
  const goOn = await holdBack(page, /content\/addOrUpdate/)
  await send(page)
  await page.getByText('发布中...').waitFor()
  await back(page)
  await question.waitFor()
  goOn()
  await expect(page.getByText('上传成功、等待人工审核！')).toBeVisible()
  // There is nothing left to give up.
  await expect(question).toBeHidden()
  // Sending once more after the success must not publish again. The empty `more` below proves it,
  // after the new work has shown up in the list.
  await send(page)
  await page.getByText('审核中', { exact: true }).tap()
  await expect(tile(page, '夜校第一课')).toBeVisible()

  const [{ values }, ...more] = await platform.sent('addOrUpdate')
  expect(more).toEqual([])
  expect(values).toMatchObject({ title: '夜校第一课', dgwId: '', checkedActivity: ['activity-1'], checkStatus: 0, transcodeStatus: 0 })
  // Reads the stored file back: a part that was lost or stored twice would make its length differ
  // from the declared `totalBytes`.
  const stored = await page.request.get(`/storage/${values.files[0].path}`)
  expect((await stored.body()).length).toBe(values.files[0].totalBytes)
  expect((await page.request.get(values.listPicUrl)).headers()['content-type']).toBe('image/png')
})

test('the way back asks first during an upload; given up, it publishes nothing', async ({ page, platform }) => {
  await page.goto('/?as=1001#/microVideo?userId=1001')
  // Waits for the first visit to finish loading before the stored user is overwritten.
  await expect(tile(page, '澄湖夜跑团')).toBeVisible()
  // Who belongs to no committee chooses one.
  await page.evaluate(() => localStorage.setItem('kiosk_userInfo', '{"id":"1001"}'))
  // The address differs from the earlier one in its query, not just behind the `#`, so the app
  // loads anew and meets the changed user.
  await page.goto('/#/microVideo?userId=1001')
  await draft(page, 'platform/media/scene-12.mp4')
  await frame(page)
  await page.getByPlaceholder('请填写标题').fill('夜校第一课')
  await send(page)
  await expect(page.getByText('请选择党工委')).toBeVisible()
  await row(page, '关联党工委').getByRole('combobox').selectOption('北岭镇党委')

  // Both have to stand before the form is sent. Set later, they could miss the request or its
  // answer.
  const answer = await holdBack(page, /createUploadVideo/)
  const begun = answered(page, 'createUploadVideo')
  await send(page)
  // The first way back is declined and the upload goes on. The second is confirmed below, and the
  // progress text makes room for the question while that is open.
  await back(page)
  await button(page, '取消').tap()
  await expect(page.getByText('上传视频...')).toBeVisible()
  await back(page)
  await expect(page.getByText('上传视频...')).toBeHidden()
  await sure(page)
  await expect(tile(page, '澄湖夜跑团')).toBeVisible()
  // The answer arrives when the user has left the form already, and it must not set the next step
  // going.
  answer()
  await begun
  // Whatever followed the answer would come before this.
  await page.getByRole('tab', { name: '关注' }).tap()
  await page.getByText('林若溪').tap()
  await expect(tile(page, '支部共建篮球赛')).toBeVisible()
  // `createUploadVideo` itself had gone out before the upload was given up, so only the two later
  // steps can be required to be absent.
  expect(await platform.sent('sysFileSave')).toEqual([])
  expect(await platform.sent('addOrUpdate')).toEqual([])
})
