/*
 * Follows one member from a search through the sign-up form to the list of own trainings. The form
 * opens with the member's known data, the test fills in what is missing, and the body of `appBm`
 * is compared as a whole. The steps build on each other, so their order matters.
 */
import { back, button, expect, row, sure, test } from './platform'

test('a member signs up for a class of the party', async ({ page, platform }) => {
  await page.goto('/?as=1002#/partyEducation')
  await page.getByPlaceholder('请输入关键词搜索').fill('党务')
  await button(page, '搜索').tap()
  await expect(page.getByText('查看详情')).toHaveCount(3)
  const chosen = page.getByText('党务工作者示范培训班', { exact: true })
  await chosen.tap()
  const signUp = button(page, '点击报名')
  await expect(signUp).toBeVisible()
  // What was searched for is still there.
  await back(page)
  await expect(page.getByText('查看详情')).toHaveCount(3)
  await chosen.tap()
  await signUp.tap()

  await expect(row(page, '手机号码：').getByRole('textbox')).toHaveValue('13800001002')
  // Sent too early on purpose: the missing identity number has to stop the form before the
  // confirming question.
  await signUp.tap()
  await expect(page.getByText('请输入身份证号码！')).toBeVisible()
  // Digits 7 to 14 read 19820903, the same day as the `csny` of 1982-09-03 expected below.
  await row(page, '身份证号码：').getByRole('textbox').fill('330100198209030000')
  await row(page, '性别：').tap()
  await page.getByText('男', { exact: true }).tap()
  await row(page, '所在领域：').tap()
  await page.getByText('街道社区').tap()
  await row(page, '党员群体：').tap()
  await page.getByText('流动党员').tap()
  // What no picker offers can be typed.
  const degree = row(page, '学位学历：').getByRole('textbox')
  await degree.tap()
  await page.getByText('取消').tap()
  await degree.fill('双学士')
  await signUp.tap()
  await sure(page)

  await expect(page.getByText('报名成功')).toBeVisible()
  const [{ values }] = await platform.sent('appBm')
  // `toEqual` also fails on a field too many. Several values here, such as `mz` and `jg`, were
  // never touched by the test and must have come with the form.
  expect(values).toEqual({
    classId: 'party-class-2',
    userName: '林若溪',
    xb: '男',
    sbzhm: '330100198209030000',
    csny: '1982-09-03',
    mz: '汉族',
    jg: '雾桥市澄湖区',
    cjgzsj: '2004-08-01',
    rdsj: '2006-07-01',
    xlxw: '双学士',
    gzdw: '澄湖街道办事处党支部书记',
    bgdh: '0570-88001002',
    sjhm: '13800001002',
    dyszly: '街道社区',
    dyqt: '流动党员',
    userId: '1002',
    groupId: '10',
    groupName: '澄湖街道党工委',
  })
  // The form is no longer in the history.
  await page.getByRole('tab', { name: '我的培训' }).tap()
  await expect(page.getByText('标题：党务工作者示范培训班')).toBeVisible()
  await expect(page.getByText('查看详情')).toHaveCount(3)
  await back(page)
  await expect(page.getByText('市委党校二号教学楼').first()).toBeVisible()
})
