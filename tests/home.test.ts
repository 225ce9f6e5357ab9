/*
 * Covers the home page and what it leads to: stored content, entries by right, the start-up
 * picture, warnings, search, sharing to chat groups and pages in a frame. Replies and failures are
 * prepared on `platform`, and the phone's own functions are replaced by small recorders on
 * `window` before the app's scripts run. Many steps depend on order: a listener or a delay has to
 * stand before the tap it concerns, and a check that something is absent follows a sign that the
 * page has been drawn.
 */
import { back, button, drag, expect, login, sure, test } from './platform'

test('the second visit within the hour shows what is stored and asks only for what is due', async ({ page, platform }) => {
  /** The strips are drawn as they come into sight. */
  const seeAll = async () => {
    await page.getByText('市委召开常委会会议').first().waitFor()
    await page.getByText('泊岚桥联盟').scrollIntoViewIfNeeded()
    await page.getByText('岚桥的早晨').waitFor()
    await page.getByText('澄湖街道').waitFor()
  }
  // Counts the requests per operation, in the order of the names. `visitAgain` resets the
  // platform, so the numbers belong to the latest visit.
  const asked = async () => (await Promise.all(['indexMiddle', 'currentDeptUserPage', 'bannerQuery', 'getCurrentUserInfoNum'].map(platform.sent))).map(sent => sent.length)
  /** Every request fails now. */
  const visitAgain = async () => {
    // Leaves the app entirely, so the visit that follows is a real load and the old page can send
    // nothing into the new count.
    await page.goto('about:blank')
    await platform.reset()
    // As requests fail from here on, whatever `seeAll` finds on the next visit must come from
    // storage.
    await platform.fail('*', 500, {}, 200)
    // A request that is cut off costs the vector of the signatures, and without one nothing is asked.
    await platform.delay('getApiIv', 0)
    await page.goto('/?as=1001#/home')
  }

  await page.goto('/?as=1001#/home')
  await seeAll()

  await visitAgain()
  await seeAll()
  // Within the hour only the last of the four, the user's numbers, is asked for again.
  await expect.poll(asked).toEqual([0, 0, 0, 1])

  // 3,700,000 ms are 61 minutes and 40 seconds, just over the hour, so everything is due.
  await page.evaluate(() => localStorage.setItem('kiosk_HOME_FETCH_TIME', String(Date.now() - 3_700_000)))
  await visitAgain()
  await expect.poll(asked).toEqual([1, 1, 1, 1])
})

test('a restricted user is refused by some entries, and comes back to the same place from the others', async ({ page }) => {
  await page.goto('/?as=1007#/home')
  for (const entry of ['泊学习', 'voz']) {
    await page.getByRole('button', { name: entry }).tap()
    await expect(page.getByText('你没有权限访问')).toBeVisible()
    // Waits for the message to go, or the one from the first entry could pass for the answer of
    // the second.
    await expect(page.getByText('你没有权限访问')).toBeHidden()
  }
  await expect(page).toHaveURL(/#\/home$/)
  await expect(page.getByText('司机党员')).toHaveCount(0)

  const video = page.getByRole('button', { name: '岚桥的早晨' })
  await page.getByText('泊岚桥联盟').scrollIntoViewIfNeeded()
  // Pushes the strip 120 pixels to the left. A left edge below −50 then proves that it really
  // moved, since otherwise coming back to the same place would prove nothing.
  await drag(video, { x: -120, ms: 300 })
  const place = await video.boundingBox()
  expect(place!.x).toBeLessThan(-50)
  await page.getByText('每日新闻').tap()
  await expect(page).toHaveURL(/longVideo\?index=4/)
  await page.goBack()
  // The whole box is compared, so the strip's position and the page's own scroll both have to
  // return.
  await expect.poll(() => video.boundingBox()).toEqual(place)

  // Whoever never reported in to a community is no volunteer there.
  const rights = () => page.evaluate(() => JSON.parse(localStorage.getItem('kiosk_sbdUserPermission') ?? '{}'))
  // Until the rights are stored, `rights` gives an empty object, which doesn't match, and the poll
  // simply tries again.
  await expect.poll(rights).toMatchObject({ sfzzdy: true, ifCenter: false })
})

test('the start-up picture greets once after a login', async ({ page }) => {
  await page.goto('/')
  // Signs in by hand instead of through `as`, because the picture belongs to a login.
  await login(page, '1002')
  const picture = page.getByAltText('红色地图')
  await expect(picture).toBeVisible()
  await page.getByLabel('关闭').tap()
  await expect(picture).toBeHidden()
  await page.getByText('每日新闻').tap()
  await expect(page).toHaveURL(/longVideo/)
  await page.goBack()
  // The home page has to be drawn before the picture can be called absent; on an empty page the
  // next check would always pass.
  await expect(page.getByText('泊学习')).toBeVisible()
  await expect(picture).toBeHidden()
})

test('a warning comes before the tip of the day, also when both got lost at first', async ({ page, platform }) => {
  await platform.reply('getUserWarning', { code: 0, data: { warningContent: '您本季度尚未参加主题党日' } })
  // Three answers with 502 for each operation: both texts can only appear if the app keeps asking.
  for (const operation of ['getUserWarning', 'sytxView'])
    await platform.fail(operation, 502, {}, 3)
  await page.goto('/?as=1010#/home')
  const hint = page.getByText('连续答题七天可得双倍积分')
  await page.getByText('您本季度尚未参加主题党日').waitFor()
  // The tip is held back until the warning has been confirmed, and must not be lost meanwhile.
  await expect(hint).toBeHidden()
  await sure(page)
  await expect(hint).toBeVisible()
})

test('the search takes any words, answers the latest and opens each kind of content', async ({ page, platform }) => {
  // `/`, `?` and `#` have a meaning in addresses, and the open bracket would break a regular
  // expression built from the words as they are.
  const words = 'a/b?c#(d'
  // Puts the words into each title twice, so that marking only the first occurrence is noticed.
  const row = (title: string, channelId: string) => ({ id: `${channelId}1`, channelId, title: `${title}：${words}、${words}` })
  await platform.reply('dictValue', { code: 0, data: [{ key: '1', value: 'a/b?c' }] }, 9)
  await platform.delay('appIndexSearch', 1000, 1)
  await page.goto('/?as=1001#/home')
  // Starts listening before the first word is typed. Its answer is delayed by a second and comes
  // after the second search.
  const late = page.waitForResponse(/appIndexSearch/)
  await page.getByPlaceholder('a/b?c').fill('旧')
  const field = page.getByPlaceholder('请输入关键词搜索')
  await platform.reply('appIndexSearch', { code: 0, data: { page: [
    row('文章', '2'),
    row('视频', 'video'),
    row('音频', 'audio'),
    { id: 'inlink|special', title: `专区${words}`, listPicUrl: '/storage/samples/scene-1.svg' },
    { id: 'inlink|setting', title: null, listPicUrl: '/storage/samples/scene-2.svg' },
  ] } }, 9)
  await field.fill(words)
  const found = page.getByRole('heading', { name: words })
  // Three of the five results count here. The two `inlink` items are no headings with these words,
  // and one has no title at all, which must not stop the others from being drawn.
  await expect(found).toHaveCount(3)
  await expect(found.first().getByText(words, { exact: true })).toHaveCount(2)
  // The old answer has arrived by now, and the results of the later search must still stand.
  await late
  await expect(found).toHaveCount(3)
  expect((await platform.sent('appIndexSearch')).map(({ values }) => values.title)).toEqual(['旧', words])

  await page.reload()
  await expect(field).toHaveValue(words)
  // An article opens by its path, video and audio by an id in the query, and only the video
  // carries `zhuanji=1`. The `$` catches anything added behind.
  for (const [title, address] of [['文章', /mistbridgeNewsDetail\/21$/], ['视频', /videoDetail\?id=video1&zhuanji=1$/], ['音频', /videoDetail\?id=audio1$/]] as const) {
    await page.getByText(title).first().tap()
    await expect(page).toHaveURL(address)
    await page.goBack()
  }
  await page.getByRole('button', { name: '专区' }).tap()
  await expect(page).toHaveURL(/#\/special$/)
  await page.goBack()
  // After a reload and four openings, going back once still leads home, so typing may not leave
  // steps of its own in the history.
  await back(page)
  await expect(page).toHaveURL(/#\/home$/)
})

test('an item goes to the chosen chat groups; a message that opens meanwhile stays open', async ({ page, platform }) => {
  // Stands in for the phone's sharing function and keeps the text it is given, to be read after
  // the page has returned home.
  await page.addInitScript(() => Object.assign(window, { android: { shareToIm: (text: string) => Object.assign(window, { shared: text }) } }))
  await platform.reply('getIMGroup', { code: 0, data: [{ groupId: '7', name: '长途一组' }, { groupId: '8', name: '长途二组' }] })
  await platform.refuse('getIMGroup', '群聊暂时取不到', 1)
  await page.goto('/?as=1009#/home')
  await page.getByText('司机党员').waitFor()
  // Changes only the part behind the `#`, so the app stays loaded and home remains the place to
  // return to.
  const choose = () => page.evaluate(() => { location.hash = '#/shareIMGroup' })
  await choose()
  await page.getByText('群聊暂时取不到，请点击重试').tap()
  await button(page, '多选').tap()
  await button(page, '长途二组').tap()
  await button(page, '长途一组').tap()
  await button(page, '发送').tap()
  await sure(page)
  await expect(page).toHaveURL(/#\/home$/)
  // The second group was tapped first, and "8,7" keeps the order of the taps, not that of the
  // list.
  expect(await page.evaluate(() => JSON.parse((window as any).shared))).toEqual({ userId: '1009', groupId: '8,7' })

  await choose()
  await button(page, '长途一组').tap()
  await page.getByText('确定分享到群聊？').waitFor()
  // The message opens while the question about sharing is still on the screen. Closing that
  // question must not count as a refusal, which would report a cancelled share and step back out
  // of the message.
  await page.evaluate(() => window.H5Open!(17, ''))
  await expect(page.getByText('换届提醒')).toBeVisible()
  await expect(page.getByText('已取消分享')).toBeHidden()
  await expect(page).toHaveURL(/newTermReminderDetail/)
})

test.describe('on an iPhone', () => {
  test.use({ userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 15_0 like Mac OS X) AppleWebKit/605.1.15' })

  test('a page in the frame may change the title and share itself, a hostile one may do nothing, not even stay', async ({ page, platform }) => {
    // Builds the statement that posts a message to the app. `num` is '1' unless the message brings
    // its own, because the spread comes after it.
    const say = (message: object) => `parent.postMessage(${JSON.stringify({ num: '1', ...message })}, '*')`
    // Sends a title and two shares as soon as it loads. The share with `num: 2` must not reach the
    // phone; the check on `shared` finds the other one alone.
    await page.route('http://partner.test/**', route => route.fulfill({ contentType: 'text/html;charset=utf-8', body: `<script>
      ${say({ type: 2, headerTitle: '伙伴页面' })}
      ${say({ type: 1, num: 2, shareType: 'pyq', shareTitle: '第二次' })}
      ${say({ type: 1, shareType: 'friend', shareTitle: '活动', shareUrl: 'http://partner.test/a' })}
      </script><a href="http://foreign.test/">走</a>` }))
    // Without an origin of its own it could pass as the app's. It moves the app, and comes back at each step.
    await page.route('http://foreign.test/**', route => route.fulfill({
      contentType: 'text/html;charset=utf-8',
      headers: { 'Content-Security-Policy': 'sandbox allow-scripts allow-top-navigation' },
      body: `到了<script>
        ${say({ type: 2, headerTitle: '假标题' })}
        const stay = () => history.pushState({}, '')
        onpopstate = () => { stay(); stay() }
        stay(); stay()
        setTimeout(() => document.body.append('，不走了'))
        top.location = ${JSON.stringify(`${new URL('/', page.url()).href}#/setting`)}
        </script>`,
    }))
    // Fetches the real settings and adds one line, so everything else stays as it is. Only
    // `partner.test` may speak to the app; `foreign.test` is not on the list.
    await page.route('**/settings.js', async (route) => {
      const reply = await route.fetch()
      await route.fulfill({ response: reply, body: `${await reply.text()}\nappSettings.inAppFrameHosts = ['partner.test']` })
    })
    // Records the first two arguments of each call to the phone: the name and the data.
    await page.addInitScript(() => Object.assign(window, { android: {}, called: [], $bridge: { call: (...call: unknown[]) => (window as any).called.push(call.slice(0, 2)) } }))
    await platform.reply('getHomeSyj', { code: 0, data: { logoUrl: '/storage/samples/scene-1.svg', hint: 'http://partner.test/a?b=1', title: '活动' } }, 9)

    await page.goto('/?as=1001#/home')
    await button(page, '活动').tap()
    await expect(page.locator('h1')).toHaveText('伙伴页面')
    // The address has a query already, so the user's details are added with `&` and `b=1` is kept.
    await expect(page.locator('#info-frame')).toHaveAttribute('src', /^http:\/\/partner\.test\/a\?b=1&access_token=.+&userId=1001&timestamp=\d+$/)
    const shared = () => page.evaluate(() => (window as any).called.filter(([name]: string[]) => name === 'shareContentToWx'))
    expect(await shared()).toEqual([['shareContentToWx', JSON.stringify({ content: '活动', description: '活动', where: 0, shareType: 1, url: 'http://partner.test/a' })]])

    const frame = page.frameLocator('#info-frame')
    // Chromium 150 loses a tap there.
    await frame.getByText('走').click()
    // The last words are added by a timer, after the page has posted its title and made its
    // history entries. Only then does the unchanged heading mean anything.
    await frame.getByText('到了，不走了').waitFor()
    await expect(page.getByRole('heading', { name: '伙伴页面' })).toBeVisible()
    // One step back has to leave the frame, whatever entries the page inside has added to the
    // history.
    await back(page)
    await expect(page).toHaveURL(/#\/home$/)
    await expect(button(page, '活动')).toBeVisible()
  })
})
