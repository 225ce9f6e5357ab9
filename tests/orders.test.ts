/*
 * Plays the buying, opening, booking and cancelling of mall orders in a real page, with each test
 * under a user number of its own in `?as=`. Answers are held back, refused or replaced through
 * `holdBack` and the `platform` fixture before the step that asks for them. Afterwards the tests
 * look at the screen and at the requests the platform recorded, since a second payment or a
 * needless reload would not show on the screen.
 */
import { button, expect, holdBack, sure, test } from './platform'

test('a coupon is paid for once, shows its code when it is used, and is not offered again', async ({ page, platform }) => {
  // The route has to stand before the order is sent. From then on the payment stays open until
  // `pay()` is called, which makes room for the second click.
  const pay = await holdBack(page, '**/order/createOrder')
  await page.goto('/?as=1011#/supermarketHome')
  await page.getByText('桂花拿铁').tap()
  await button(page, '立即兑换').tap()
  // The wait starts before the tap that causes the request; started afterwards, it could miss a
  // quick one and run into its timeout.
  const asked = page.waitForRequest('**/order/createOrder')
  await sure(page)
  await asked
  // A dispatched click skips the checks a tap makes first, so it reaches the button even while
  // something lies over it.
  await button(page, '立即兑换').dispatchEvent('click')
  pay()
  await expect(page.getByText('兑换成功', { exact: true })).toBeVisible()
  await expect(page).toHaveURL(/supermarketHome/)
  expect((await platform.sent('mallCreateOrder')).length).toBe(1)

  await button(page, '兑换记录').tap()
  // The shop's screen has a product of the same name.
  await page.getByRole('heading', { name: '兑换记录' }).waitFor()
  await page.getByText('桂花拿铁').tap()
  await expect(page.getByText('券码')).toBeHidden()
  await button(page, '立即使用').tap()
  await sure(page)
  // A locator is looked up anew at each use, so this one also finds the code after the reload
  // further down.
  const code = page.getByRole('img', { name: /^LQ1011/ })
  await expect(code).toContainText(/LQ1011/)
  await expect(button(page, '已使用')).toBeDisabled()
  // Counted before going back and compared afterwards: the used coupon must leave the list without
  // the list being requested again.
  const lists = (await platform.sent('mallOrderPage')).length
  await page.goBack()
  await expect(page.getByText('双人早餐券')).toBeVisible()
  await expect(page.getByText('桂花拿铁')).toBeHidden()
  expect((await platform.sent('mallOrderPage')).length).toBe(lists)

  // At the till, the phone may load the screen anew.
  await page.goForward()
  // A reload empties the page's memory, so the code has to come from what is loaded again.
  await page.reload()
  await expect(code).toBeVisible()
  await expect(button(page, '立即使用')).toBeHidden()
})

test('the order that was tapped last opens, and no booked one without its booking', async ({ page, platform }) => {
  const answer = await holdBack(page, '**/getOrderDetail/**')
  await page.goto('/?as=1012#/mallForRecordList')
  await page.getByText('羽毛球场地').tap()
  // Sent while the first order's detail is still held back, so that both are under way when
  // `answer()` lets them go.
  await page.getByText('双人早餐券').dispatchEvent('click')
  answer()
  await expect(page).toHaveURL(/mallOrderDetail/)
  // The address pattern fits whichever order has opened; the price tells that it is the second.
  await expect(page.getByText('60积分')).toBeVisible()
  await page.goBack()

  // Set after the first part, which needs real details. Without a number of times it holds for the
  // rest of the test.
  await platform.refuse('mallGetOrderDetail', '预约信息暂时取不到')
  await page.getByText('羽毛球场地').tap()
  await expect(page.getByText('预约信息暂时取不到')).toBeVisible()
  await expect(page).toHaveURL(/mallForRecordList/)
})

test('a booking can be taken back until six hours before its day, which then passes or is used', async ({ page, platform }) => {
  // The clock must be in place before the page loads, so that the app's timers and dates follow
  // it.
  await page.clock.install()
  // Six hours and two minutes ahead by the page's own clock. Going forward 121 seconds leaves just
  // under six hours, so the button locks; six more hours pass the booked time by at least a
  // second, and the order counts as expired.
  const yuyueDate = await page.evaluate(() => Date.now() + 6 * 3_600_000 + 120_000)
  await platform.reply('mallGetOrderDetail', { code: 0, data: { yuyueRecords: [{ id: 5, yuyueDate, mobile: '13800001011' }] } })
  await page.goto('/?as=1013#/mallForRecordList')
  await page.getByText('羽毛球场地').tap()
  await page.getByRole('tab', { name: '兑换流程' }).tap()
  const takeBack = button(page, '申请撤销')
  await expect(takeBack).toBeEnabled()
  await page.clock.fastForward(121_000)
  await expect(takeBack).toBeDisabled()
  await page.clock.fastForward('06:00:00')
  await expect(button(page, '已过期')).toBeVisible()

  await platform.reply('getOrderStatus', { code: 0, data: { status: '2' } })
  // Nothing is tapped here: the screen asks for the status by itself, and three seconds are enough
  // for it to notice the change.
  await page.clock.fastForward(3000)
  await expect(button(page, '已使用')).toBeVisible()
  const asked = (await platform.sent('getOrderStatus')).length
  // Three times the wait that brought the status, and still no further request: the asking ends
  // once the order is used.
  await page.clock.fastForward(9000)
  expect((await platform.sent('getOrderStatus')).length).toBe(asked)
})

test('an order is booked, changed and taken back', async ({ page, platform }) => {
  await page.goto('/?as=1014#/mallForRecordList')
  // Stands for the first matching order under whichever tab is open at the time, so the same name
  // serves before and after a change of tab.
  const order = page.getByRole('article').filter({ hasText: '湖鲜四人餐' }).first()
  // Needs the list on the screen. It can be called again after each submission because the app has
  // then returned to the list.
  const open = async () => {
    await order.tap()
    await page.getByRole('tab', { name: '兑换流程' }).tap()
  }
  await page.getByRole('tab', { name: '全部' }).tap()
  await open()
  const mobile = page.getByPlaceholder('请输入手机号')
  await button(page, '提交').tap()
  await expect(page.getByText('请选择预约日期！')).toBeVisible()
  await page.getByPlaceholder('请选择预约日期').tap()
  await button(page, '确定').tap()
  // Eleven digits, but beginning with 128, which the form refuses; the same number with 138 is
  // accepted below.
  await mobile.fill('12800001014')
  await button(page, '提交').tap()
  await expect(page.getByText('手机号码格式有误，请重新输入')).toBeVisible()
  // A look at the product loses nothing of it.
  await page.getByRole('tab', { name: '兑换详情' }).tap()
  await page.getByRole('tab', { name: '兑换流程' }).tap()
  await expect(mobile).toHaveValue('12800001014')
  await mobile.fill('13800001014')
  await button(page, '提交').tap()
  await expect(page.getByText('预约已提交，请等待商家确认')).toBeVisible()
  await expect(order).toContainText('待确认')

  await page.getByRole('tab', { name: '待确认' }).tap()
  await open()
  await expect(mobile).toHaveValue('13800001014')
  await mobile.fill('13900001014')
  await button(page, '修改预约').tap()
  await expect(page.getByText('预约已修改')).toBeVisible()

  await open()
  await expect(mobile).toHaveValue('13900001014')
  await button(page, '申请撤销').tap()
  // Looked for inside the dialog, so that a button on the screen beneath cannot be meant. No
  // reason is chosen or written, which is why both cancel fields are sent empty and the record
  // later gives 其他 as the reason.
  await page.getByRole('dialog').getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('撤回成功！')).toBeVisible()
  await expect(order).toBeHidden()
  expect((await platform.sent('mallOrderCancelYuyue'))[0].values).toMatchObject({ cancelKey: '', cancelNote: '' })

  await button(page, '预约记录').tap()
  await page.getByText('湖鲜四人餐').tap()
  await expect(page.getByText('退回理由其他')).toBeVisible()
})
