/*
 * Plays members in the circle of friends and on the board of the tutoring: liking, commenting,
 * publishing, and leaving a screen while something is under way. Delays and failures from the
 * platform fixture, or an answer kept by holdBack, put the next tap into the middle of a request.
 * Afterwards the cards are compared with the values sent, and the list of feed requests shows when
 * a feed was kept and when it was loaded anew.
 */
import type { Page } from '@playwright/test'
import { back, button, expect, hold, holdBack, sure, test } from './platform'

const cards = (page: Page) => page.getByRole('article')
async function write(page: Page, text: string) {
  await page.getByRole('dialog').getByRole('textbox').fill(text)
  await sure(page)
}
/**
 * The values of the requests for the feed, in the order they were sent, which tells the page and
 * the tab that were asked for and how often.
 */
const asked = async (platform: { sent(operation: string): Promise<{ values: object }[]> }) => (await platform.sent('friendNews')).map(({ values }) => values)

test('a post is liked, commented on, and its comments are answered and deleted', async ({ page, platform }) => {
  await page.goto('/?as=1001#/mistfriendscircle/home')
  const card = cards(page).filter({ hasText: '今天的主题党日' })
  await button(card, '图片1').tap()
  await button(page, '下载').tap()
  await page.getByText('下载: ').waitFor()
  await page.getByRole('dialog').tap()
  await expect(button(page, '下载')).toHaveCount(0)
  await expect(card.getByLabel('评论')).toHaveText('5')
  await expect(page.getByRole('link').first()).toHaveText(/^“七一”/)
  await card.getByText('展开').tap()
  const rows = card.getByRole('listitem')
  await expect(rows).toHaveCount(5)

  // Nobody has to wait for the like before writing.
  await platform.delay('friendComment', 3000, 1)
  await button(card, '点赞').dblclick()
  await card.getByLabel('评论').tap()
  await write(page, '  ')
  await page.getByText('请输入评论').waitFor()
  await rows.first().tap()
  await page.getByPlaceholder('回复程远舟:').fill('我也去过')
  // What got lost is not typed again, though the feed is asked whether it has arrived.
  await platform.fail('friendComment', 503, undefined, 1)
  await sure(page)
  await page.getByText('网络异常，请稍候再试').waitFor()
  // The first request came with the screen, the second with the lost reply.
  await expect.poll(async () => (await asked(platform)).length).toBe(2)
  await rows.first().tap()
  await expect(page.getByPlaceholder('回复程远舟:')).toHaveValue('我也去过')
  await sure(page)
  await expect(rows.last()).toHaveText('沈予安回复程远舟：我也去过')
  await expect(card.getByLabel('已赞')).toHaveText('7')
  await expect(card.getByLabel('评论')).toHaveText('6')
  // Three requests in order: the like, the reply that got lost and the one that arrived. The gap
  // skips the lost one.
  const [like, , answer] = (await platform.sent('friendComment')).map(({ values }) => values)
  expect(like).toEqual({ content: '', commentWay: '0', friendNewsId: 'circle-1', replyToUser: '', replyToUserId: '', supCommentId: '' })
  expect(answer).toEqual({ content: '我也去过', commentWay: '2', friendNewsId: 'circle-1', replyToUser: '程远舟', replyToUserId: '1011', supCommentId: 'circle-1-1' })

  // A long press deletes one's own comment, and answers another's.
  await hold(rows.first())
  await button(page, '取消').tap()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await hold(rows.last())
  await page.getByText('确定删除？').waitFor()
  await sure(page)
  await expect(rows).toHaveCount(5)
  await expect(card.getByLabel('评论')).toHaveText('5')
})

test('a post is published with its pictures in the order of their arrival', async ({ page, platform }) => {
  await page.goto('/?as=1001#/friendInfo/1010')
  await page.getByText('苏晚晴').waitFor()
  // Setting the hash keeps the app running and adds a step to the history, so that going back at
  // the end leads to the friend's page.
  await page.evaluate(() => { location.hash = '/mistfriendscircle/home' })
  await page.getByText('岚友动态').tap()
  await expect(cards(page).first()).toContainText('苏晚晴')
  await page.getByRole('button', { name: '发布' }).tap()
  const publish = page.getByRole('button', { name: '立即发布' })
  await publish.tap()
  await page.getByText('请输入需要发布的内容！').waitFor()
  await page.getByPlaceholder('请输入您要发布的内容').fill('桥头的新步道')

  const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(name) })
  await page.locator('input[type=file]').setInputFiles([picture('a.png'), picture('b.png'), picture('c.png')])
  await page.getByRole('button', { name: '删除' }).first().tap()
  // Publishing waits until no upload is under way. Of three pictures the first was deleted, so two
  // ids and two addresses have to be sent.
  await expect(page.getByRole('status', { name: '上传中' })).toHaveCount(0)
  await publish.tap()
  await page.getByText('发布成功').waitFor()
  const [{ values }] = await platform.sent('releaseNews')
  expect(values).toMatchObject({ content: '桥头的新步道', publicWay: '2' })
  expect(values.files.split(',')).toHaveLength(2)
  expect(values.filesOssUrl.split(',')).toHaveLength(2)

  // The kept feed asks for the newest posts of its tab.
  await expect(page).toHaveURL(/#\/mistfriendscircle\/home$/)
  // The feed opens with all posts, 0, and then the tab of friends asks with 1. The last request
  // comes after publishing and asks for the first page of that same tab, not of the one the screen
  // began with.
  await expect.poll(() => asked(platform)).toEqual([['0', '1'], ['1', '1'], ['1', '1']].map(([isFriend, page]) => ({ page, limit: '10', isFriend })))
  await page.getByText('所有动态').tap()
  await expect(cards(page).first()).toContainText('桥头的新步道')
  await expect(cards(page).first().getByRole('button', { name: '图片' })).toHaveCount(2)
  await button(cards(page).first(), '删除').tap()
  await sure(page)
  await expect(cards(page).first()).toContainText('今天的主题党日')
  // One press of the phone's key leaves the feed.
  await page.goBack()
  await expect(page).toHaveURL(/friendInfo/)
})

test('who goes on while a post is on its way finds it in the feed', async ({ page }) => {
  await page.goto('/?as=1001#/mistfriendscircle/home')
  // The first round returns to the feed and waits there. The second goes on to another tab before
  // the answer comes, and opens the feed afterwards.
  for (const text of ['桥头的晨雾', '桥头的晚霞']) {
    await button(page, '发布').tap()
    await page.getByPlaceholder('请输入您要发布的内容').fill(text)
    // A new hold is set in each round before the tap, so the post is still unanswered when the
    // screen is left.
    const answer = await holdBack(page, /postFriendNews/)
    await button(page, '立即发布').tap()
    await page.getByText('提交中...').waitFor()
    await page.goBack()
    if (text === '桥头的晚霞')
      await page.getByText('我的', { exact: true }).tap()
    answer()
    await page.getByText('发布成功').waitFor()
    if (text === '桥头的晚霞')
      await page.getByText('岚友', { exact: true }).tap()
    await expect(cards(page).first()).toContainText(text)
  }
})

test('a friend\'s circle is a screen of its own; after it, the feed starts anew', async ({ page, platform }) => {
  await page.goto('/?as=1001#/mistfriendscircle/home')
  await cards(page).first().waitFor()
  await page.getByText('岚友管理').tap()
  await page.getByText('我的岚友').waitFor()
  await page.getByText('苏晚晴').tap()
  await expect(cards(page)).toHaveCount(2)
  // Above her posts too.
  await expect(page.getByText('苏晚晴')).toHaveCount(3)
  await expect(page.getByText('所有动态')).toHaveCount(0)
  await back(page)
  await page.getByText('好友申请').tap()
  await button(page, '同意').first().tap()
  await expect(button(page, '同意')).toHaveCount(1)
  await button(page, '不同意').tap()
  await sure(page)
  await expect(page.getByText('不同意原因：')).toHaveCount(2)
  await back(page)
  // All posts, then those of the one friend with her userId, then all posts from the first page
  // again, because the friends may have changed in between.
  await expect.poll(() => asked(platform)).toEqual([
    { page: '1', limit: '10', isFriend: '0' },
    { page: '1', limit: '10', isFriend: '2', userId: '1010' },
    { page: '1', limit: '10', isFriend: '0' },
  ])

  await cards(page).filter({ hasText: '罗向阳' }).getByRole('img', { name: '罗向阳' }).tap()
  await page.getByPlaceholder('请输入申请理由').fill('茶很好喝')
  await platform.reply('friendApply', { code: 0 })
  await page.getByRole('button', { name: '添加岚友' }).tap()
  await page.getByText('申请成功').waitFor()
  await expect(cards(page)).toHaveCount(10)
  expect((await platform.sent('friendApply'))[0].values).toEqual({ applyUserId: '1001', status: '0', friendId: '1021', applyReasion: '茶很好喝' })
  // Still three requests: coming back from the application kept the feed with its ten posts, and
  // did not load it a fourth time.
  expect(await asked(platform)).toHaveLength(3)
})

test('the board of the tutoring has its own posts, and a page for their comments', async ({ page, platform }) => {
  await page.goto('/?as=1004#/mistfriendscircleShare/workVillage')
  // Both likes wait for three seconds, so the second is tapped while the first is open, and
  // neither may undo the other. The reset further down frees the comments from the delay.
  await platform.delay('shareFriendComment', 3000, 2)
  await button(cards(page).nth(1), '点赞').tap()
  await button(cards(page).first(), '点赞').tap()
  await expect(page.getByLabel('已赞')).toHaveCount(2)
  await platform.reset()

  await button(cards(page).first(), '评论').tap()
  await write(page, '谢谢')
  await page.getByText('评论成功').waitFor()
  expect((await platform.sent('shareFriendComment'))[0].values).toEqual({ content: '谢谢', commentWay: '2', friendNewsId: 'tutoring-1' })
  await cards(page).first().getByText('全部').tap()
  const rows = page.getByRole('article')
  await expect(rows).toHaveCount(20)
  await button(rows.first(), '删除').tap()
  await sure(page)
  await expect(rows).toHaveCount(19)
  // The first page has one more now, which is not lost.
  for (const count of [20, 27]) {
    // Going to the first row and then to the last makes the list scroll even if its end is already
    // in view. After the deletion 19 rows are left; the first round fills them up to 20, and the
    // second adds the remaining 7, which makes 27.
    await rows.first().scrollIntoViewIfNeeded()
    await rows.last().scrollIntoViewIfNeeded()
    await expect(rows).toHaveCount(count)
  }

  // Whoever publishes there arrives in the circle, and finds the own post on return.
  await back(page)
  await button(page, '发布').tap()
  await page.getByPlaceholder('请输入您要发布的内容').fill('新茶上市了')
  await button(page, '立即发布').tap()
  await page.getByText('所有动态').waitFor()
  await page.goBack()
  // The board was left before the post existed, so on return it has to show more than the cards it
  // had.
  await expect(cards(page).first()).toContainText('新茶上市了')
})
