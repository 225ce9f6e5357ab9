/*
 * Drives the app in a browser and checks how a session starts, lasts and ends, from login and lost
 * files to token renewal, log-out and changes to the account. Some tests go through the login
 * form, others open `/?as=<id>` and are on an inner page at once. The page fixture taps and reads
 * the screen, while the platform fixture rigs answers and tells which requests were sent, so a
 * test can compare both sides. Where time counts, the clock is installed before the first goto,
 * and runFor or fastForward then moves it.
 */
import type { Page } from '@playwright/test'
import { tokenFor } from '../platform/crypto'
import { password } from '../platform/people'
import { back, button, expect, holdBack, login, row, test } from './platform'

const next = 'Wuqiao#2027'

const atHome = (page: Page) => page.waitForURL(/#\/home/)
/**
 * The closing `$` matters: the login screen is the bare `#/`, and without the anchor `#/home`
 * would match as well.
 */
const atLogin = (page: Page) => page.waitForURL(/#\/$/)

test('a member logs in once, and the app by itself from then on', async ({ page, platform }) => {
  await page.goto('/')
  await login(page, '1001', 'wrong')
  await page.getByText('用户名或密码错误').waitFor()
  await page.getByRole('button', { name: '确认' }).tap()
  await login(page, '1001')
  await atHome(page)
  expect(JSON.stringify(await platform.sent('token'))).not.toContain(password)
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))).not.toContain(password)

  // What a session holds is gone when the app starts again.
  await page.evaluate(() => sessionStorage.clear())
  // The changed query makes goto load the document anew. The app then has to find its way home
  // with what outlived the cleared sessionStorage, as no form is filled in here.
  await page.goto('/?restarted')
  await atHome(page)
})

// Each pattern becomes a test of its own. Its source stands in the title because Playwright
// refuses two tests with the same title in one file.
for (const file of [/\/settings\.js/, /\/index-.*\.js/, /\/index-.*\.css/, /\/home-.*\.js/, /\/home-.*\.css/]) {
  test(`an app that starts on a bad network shows itself as soon as it can: ${file.source}`, async ({ page }) => {
    await page.route(file, route => route.abort())
    // The wait begins before goto, since the request can fail while the page is still loading and
    // a later listener would miss it.
    const lost = page.waitForEvent('requestfailed')
    await page.goto('/?as=1001#/home')
    await lost
    await expect(page.getByText('加载中...')).toBeVisible()
    // From here the file can be fetched, but the test neither reloads nor taps. The app has to try
    // again by itself.
    await page.unroute(file)
    await expect(page.getByText('泊岚桥联盟')).toBeVisible()
    // The root size of the looks: a tenth of the phone's width.
    await expect(page.locator('html')).toHaveCSS('font-size', '37.5px')
  })
}

test('code that got lost comes with the next tap, though most browsers remember a lost module', async ({ page }) => {
  await page.goto('/?as=1001#/home')
  const entry = page.getByText('岚桥头条').first()
  await entry.waitFor()
  const lost: string[] = []
  page.on('requestfailed', request => lost.push(request.resourceType()))
  await page.route('**/assets/**', route => route.abort())
  await entry.tap()
  await page.getByText('网络异常，请稍候再试').waitFor()
  await page.unrouteAll()
  // A browser may answer a second import of a failed module with the remembered failure. So the
  // code has to be asked for by fetch, and no lost request may be of the type script; otherwise
  // the second tap could fail without touching the network.
  expect(lost).toContain('fetch')
  expect(lost).not.toContain('script')
  await entry.tap()
  await expect(page).toHaveURL(/mistbridgeHeadline/)
})

test('a message that the phone names during the start, and whose code gets lost, leaves alone whoever writes by then', async ({ page }) => {
  await page.addInitScript(() => {
    // Init scripts run before the page's own, when H5Open may not exist yet. The function puts
    // itself off with setTimeout until it does, and then calls it once.
    const open = () => void ('H5Open' in window ? (window as any).H5Open(13, 'notice-4') : setTimeout(open))
    open()
  })
  let lose = () => {}
  // The resolver is carried out of the promise into lose, so the request for the code hangs until
  // the test calls it. That way the failure comes after the nickname is typed, not before.
  const late = new Promise<void>((resolve) => { lose = resolve })
  await page.route(/deepLinks-.*\.js/, route => late.then(() => route.abort()))
  await page.goto('/?as=1001#/modifyNickName')
  const name = page.getByPlaceholder('请输入新昵称')
  await name.fill('小林')
  lose()
  await page.getByText('网络异常，请稍候再试').waitFor()
  await expect(name).toHaveValue('小林')
})

test('the app says why it does not start: without its settings, or in the frame of another page', async ({ page }) => {
  await page.goto('/platform/partner.html')
  // The iframe is written into another page of the same server, so the app starts with a parent
  // window that is not itself.
  await page.evaluate(() => { document.body.innerHTML = '<iframe src="/?as=1001#/home"></iframe>' })
  await expect(page.frameLocator('iframe').getByText('不能在其他页面中打开')).toBeVisible()

  await page.route('**/settings.js', route => route.fulfill({ status: 404 }))
  await page.goto('/')
  await expect(page.getByText('settings.js: appVersion')).toBeVisible()
})

test('a password that breaks the rules still logs in, and leads to a new one', async ({ page }) => {
  await page.goto('/')
  await login(page, '1008')
  await page.getByText('密码不符合规则，请更改密码后再登录。').waitFor()
  // Home is reached although the notice has been shown, and its button is still there to be tapped
  // afterwards.
  await atHome(page)
  await button(page, '更改').tap()
  await expect(page.getByRole('heading', { name: '修改密码' })).toBeVisible()
})

test('the last attempt wins over a slow one', async ({ page }) => {
  await page.clock.install()
  const answer = await holdBack(page, /oauth\/user\/token/, 1)
  await page.goto('/')
  // This promise is made before the first login, so it stands for the request of 1001 and not for
  // the later one of 1002.
  const slow = page.waitForRequest(/oauth\/user\/token/)
  await login(page, '1001')
  await expect(button(page, '登  录')).toBeDisabled()
  await page.clock.runFor(6000)
  await page.getByText('网络超时，请重试').waitFor()

  await login(page, '1002')
  await atHome(page)
  answer()
  // The held answer for 1001 is let go when 1002 is already at home. Waiting until the browser has
  // dealt with it gives it the chance to do harm before the name on the next screen is read.
  await (await slow).response()
  await page.goto('/#/userInfo')
  await expect(page.getByText('林若溪')).toBeVisible()
})

test('a token of thirty days is not renewed at once', async ({ page, platform }) => {
  // Thirty days are 2592000 seconds, or 2592000000 milliseconds. That is more than the 2147483647
  // a browser timer can hold, and a longer delay fires at once, so a renewal simply timed by it
  // would be sent right after the login.
  const seconds = 30 * 86_400
  await platform.reply('token', { code: 0, data: { access_token: tokenFor('1001', seconds), expires_in: seconds } })
  await page.clock.install()
  await page.goto('/')
  await login(page, '1001')
  await atHome(page)
  await page.clock.fastForward(3_600_000)
  expect(await platform.sent('refreshToken')).toEqual([])
})

test('an account that moves to another phone is not fetched back', async ({ page, platform }) => {
  await page.addInitScript(() => { window.android = { getDeviceId: () => 'this phone' } })
  await page.clock.install()
  await page.goto('/')
  await login(page, '1001')
  await atHome(page)
  // A question that is open does not stand in the way.
  await page.goto('/#/setting')
  await page.getByText('清除缓存').tap()
  await page.getByText('确认清除缓存？').waitFor()
  await platform.reply('loginDeviceId', { code: 0, data: 'another phone' }, 99)
  // runFor fires the timers on its way through the twenty seconds, so a check that the app repeats
  // gets its turn and meets the other device's name.
  await page.clock.runFor(20_000)
  await page.getByText('您的账号在别处登录').waitFor()
  await atLogin(page)

  // The same, told by the phone itself.
  await page.evaluate(() => {
    localStorage.setItem('kiosk_logoutFlag', '"1"')
    localStorage.setItem('doubleUserLoginTime', String(Date.now() + 10_000)) // however long the reload takes
  })
  await page.reload()
  await page.getByText('该账号已在其他设备登录,你已被迫下线').waitFor()
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue(password)
  // The remembered password belongs to one number: typing 1002 empties the field, and typing 1001
  // again brings it back.
  for (const [name, secret] of [['1002', ''], ['1001', password]]) {
    await page.getByPlaceholder('请输入党员ID/手机号').fill(name)
    await expect(page.getByPlaceholder('请输入密码')).toHaveValue(secret)
  }
  // One request for a token in the whole test: the app did not use the remembered password to log
  // in again.
  expect(await platform.sent('token')).toHaveLength(1)
})

test('after a log-out the back key shows nothing of the former user, and a guest is a guest', async ({ page, platform }) => {
  await page.clock.install()
  await page.goto('/')
  await login(page, '1001')
  await atHome(page)
  await page.goto('/#/userInfo')
  await page.getByText('沈予安').waitFor()
  await page.goto('/#/setting')
  await page.getByText('退出登录').tap()
  await atLogin(page)

  await page.goBack()
  await page.getByText('请先登录').waitFor()
  await expect(page.getByText('沈予安')).toHaveCount(0)
  await button(page, '知道了').tap()
  await atLogin(page)

  await page.getByText('游客登录').tap()
  await atHome(page)
  // Two hours pass for the guest. The list covers the whole test, so it would also show a renewal
  // left over from the member who logged out.
  await page.clock.fastForward(7200_000)
  expect(await platform.sent('refreshToken')).toEqual([])
  await page.goto('/#/userInfo')
  await expect(page.getByText('游客')).toBeVisible()
})

test('a forgotten password is replaced while points still wait to be counted', async ({ page, platform }) => {
  const points = [{ key: 1, status: 1, methodName: 'getcontentRead', params: { businessId: '5', userId: '1001' } }]
  // The script runs at every load of the page, and `??=` keeps it from writing over what the app
  // has stored since. The points are handed in as an argument because the function is serialised
  // and cannot see the test's variables.
  await page.addInitScript((points) => { localStorage.kiosk_readScoreCache ??= JSON.stringify(points) }, points)
  await page.clock.install()
  await page.goto('/')
  await page.getByText('忘记密码').tap()
  await page.clock.runFor(7000)
  await expect(page.getByRole('heading', { name: '找回密码' })).toBeVisible()

  // The form's own button is called 确认 too, so the message's button is taken as the last one in
  // the document. Waiting until the text is gone lets the next tap on the form find a single
  // match.
  const refused = async (text: string) => {
    await page.getByText(text).waitFor()
    await page.getByRole('button', { name: '确认' }).last().tap()
    await expect(page.getByText(text)).toBeHidden()
  }
  // Eleven digits like the number accepted below; it differs in the prefix alone, 128 instead of
  // 138.
  await page.getByPlaceholder('请输入手机号码').fill('12800001001')
  await page.getByText('获取验证码').tap()
  await refused('手机号码格式有误，请重新输入')
  await page.getByPlaceholder('请输入手机号码').fill('13800001001')
  await page.getByText('获取验证码').tap()
  await expect(page.getByText('秒之后重新发送')).toBeVisible()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByRole('button', { name: '确认' }).tap()

  await page.getByPlaceholder('请输入新密码').fill(next)
  await page.getByRole('button', { name: '确认' }).tap()
  await refused('请输入新密码')
  await page.getByPlaceholder('请再次输入密码').fill(next)
  await page.getByRole('button', { name: '确认' }).tap()
  await page.getByText('密码修改成功！').waitFor()
  await page.clock.runFor(1000)
  await atHome(page)
  // Sending the points is tied to nothing on the screen, so the list is asked again until the one
  // waiting entry has arrived.
  await expect.poll(() => platform.sent('getcontentRead')).toHaveLength(1)
})

test('the account can be changed', async ({ page, platform }) => {
  const answer = async (text: string) => {
    await page.getByText(text).waitFor()
    await button(page, '确认').tap()
    await expect(page.getByText(text)).toBeHidden()
  }
  await page.goto('/?as=1001#/modifyNickName')
  // Unescaped, `&` and `#` would cut a query or a form body short. The name has to reach the
  // platform and come back whole.
  await page.getByPlaceholder('请输入新昵称').fill('风&云#1')
  await page.getByText('确认修改').tap()
  await answer('修改昵称成功！')
  await expect(row(page, '原昵称：').getByRole('textbox')).toHaveValue('风&云#1')
  expect((await platform.sent('modifyNickName'))[0].values).toEqual({ nickName: '风&云#1' })

  await page.goto('/?as=1001#/userInfo')
  await page.getByText('修改手机号').tap()
  await expect(row(page, '原手机号：').getByRole('textbox')).toHaveValue('13800001001')
  await page.getByPlaceholder('请输入新手机号').fill('1390000100')
  await page.getByText('确认修改').tap()
  await answer('手机号码格式有误，请重新输入')
  await page.getByPlaceholder('请输入新手机号').fill('13900001001')
  await page.getByText('确认修改').tap()
  await answer('修改手机号成功！')
  await expect(row(page, '原手机号：').getByRole('textbox')).toHaveValue('13900001001')
  await back(page)

  // The answer is held so that the first tap on 提交 falls into the upload and meets a message
  // instead of saving. After upload() the same tap goes through, and the photo request must carry
  // the id of the file just stored.
  const upload = await holdBack(page, '**/sysFile/save')
  await page.getByText('更换头像').tap()
  await page.locator('input[type=file]').setInputFiles('src/assets/favicon.svg')
  await page.getByText('提交').tap()
  await page.getByText('文件上传中，请稍候···').waitFor()
  upload()
  await expect(page.getByText('上传中', { exact: false }).first()).toBeHidden()
  await page.getByText('提交').tap()
  await expect(page.getByRole('heading', { name: '个人信息' })).toBeVisible()
  const [file] = await platform.sent('sysFileSave')
  expect((await platform.sent('photo'))[0].values).toEqual({ fileId: file.values.fileId })
})
