/*
 * Covers reporting in: filling the form through its pickers, editing a report later, and deciding
 * on it as a reviewer. The form spreads over several screens, so much of the checking is whether
 * choices survive leaving it, failed requests and a change of user. What finally reaches the
 * platform is compared field by field, and the draft in local storage is read directly to see when
 * it exists.
 */
import type { Page } from '@playwright/test'
import { back, button, expect, holdBack, login, row, test } from './platform'

/**
 * Works for rows that are typed into; rows with a picker are tapped instead.
 */
const field = (page: Page, label: string) => row(page, label).getByRole('textbox')
/**
 * Null when no draft is stored.
 */
const draft = (page: Page) => page.evaluate(() => localStorage.getItem('report_form_temp'))

test('what one member leaves half filled in is not there for the next user of the phone', async ({ page }) => {
  await page.goto('/?as=1001#/ReportForm?goType=edit')
  await field(page, '工作单位').fill('岚桥造船厂')
  await row(page, '专业特长').tap()
  await page.getByRole('checkbox', { name: '心理疏导' }).waitFor()
  // Confirms that there is a draft to be forgotten; without it the rest of the test would pass for
  // nothing.
  expect(await draft(page)).toContain('岚桥造船厂')

  // Changing only the hash keeps the app running, so the next user must be shielded from what is
  // in memory as well as from what is stored.
  await page.evaluate(() => { location.hash = '#/setting' })
  await page.getByText('退出登录').tap()
  await login(page, '1003')
  await page.waitForURL(/#\/home/)
  await page.evaluate(() => { location.hash = '#/ReportForm' })
  await expect(field(page, '姓名')).toHaveValue('顾明远')
  // The second user's own employer, not the shipyard the first one typed.
  await expect(field(page, '工作单位')).toHaveValue('澄湖街道办事处')
})

test('a member reports in with what the pickers gave', async ({ page, platform }) => {
  // The first three requests fail with status 500 and later ones succeed. `undefined` stands where
  // a body could be given.
  await platform.fail('getSbdProjecctFwxm', 500, undefined, 3)
  await page.goto('/?as=1003#/ReportForm')
  await row(page, '专业特长').tap()
  await page.getByRole('checkbox', { name: '心理疏导' }).waitFor()
  // Sent with nothing ticked, so the picker must stay open and ask for a choice.
  await button(page, '提交').tap()
  await page.getByText('请选择专业特长').waitFor()
  await page.getByRole('checkbox', { name: '心理疏导' }).tap()
  await page.getByRole('checkbox', { name: '医疗急救' }).tap()
  // Stays refused for the rest of the test: what was picked must be in the form all the same.
  await platform.refuse('partyMemberIsReport', '报到服务忙')
  await button(page, '提交').tap()
  await expect(row(page, '专业特长')).toContainText('心理疏导/医疗急救')
  await row(page, '居住地社区').tap()
  for (const area of ['澄湖区', '澄湖街道', '望桥社区'])
    await page.getByText(area, { exact: true }).tap()
  await button(page, '确定').tap()
  await expect(row(page, '居住地社区')).toContainText('望桥社区')

  await row(page, '服务项目').tap()
  await page.getByText('请点击重试').tap()
  const group = page.getByRole('checkbox', { name: '环境整治' })
  await page.getByText('环境整治', { exact: true }).tap()
  await page.getByRole('checkbox', { name: '植树护绿' }).tap()
  // One ticked item leaves its group half ticked; tapping the group then completes it instead of
  // clearing it.
  await expect(group).toHaveAttribute('aria-checked', 'mixed')
  await group.tap()
  await expect(group).toHaveAttribute('aria-checked', 'true')
  await page.getByRole('checkbox', { name: '应急值守' }).tap()
  await button(page, '提交').tap()
  // The item ticked by hand stays in front and the group adds the others behind it, so the ids are
  // sent as 1,12, then 1,11 and 1,13. The single item 5 follows last.
  await expect(row(page, '服务项目')).toContainText('植树护绿/河道清理/垃圾分类/应急值守')

  await row(page, '服务时间').tap()
  await button(page, '周六-上午').tap()
  await button(page, '立即提交').tap()
  // The form shows the time without the hyphen, while the request keeps it in `xqAndSjdText`.
  await expect(row(page, '服务时间')).toContainText('周六上午')

  await field(page, '手机号码').fill('12800001003')
  await button(page, '提交').tap()
  await page.getByText('手机号码有误，请重填').waitFor()
  // A wrong number is refused, but an empty one is allowed and goes out as an empty string.
  await field(page, '手机号码').fill('')
  await button(page, '提交').tap()
  await expect(page.getByText('待生成...')).toBeVisible()
  const { values } = (await platform.sent('partyMemberReport'))[0]
  // Compared as a whole, so a field lost between the screens or added by one of them shows up
  // here.
  expect(values).toEqual({
    fullname: '顾明远',
    mobile: '',
    address: '',
    gzdw: '澄湖街道办事处',
    gzzw: '党工委组织委员',
    sssqId: '1111',
    userId: '1003',
    sssq: '澄湖区--澄湖街道--望桥社区--',
    changeSqCause: '',
    sex: '男',
    userFwsjs: [{ weekDay: '6', type: '1', xqAndSjdText: '周六-上午' }],
    qq: '',
    userFwxmList: [
      { fwxmId: '1,12', name: '植树护绿' },
      { fwxmId: '1,11', name: '河道清理' },
      { fwxmId: '1,13', name: '垃圾分类' },
      { fwxmId: '5', name: '应急值守' },
    ],
    userZytcList: [{ zytcId: '05', name: '心理疏导' }, { zytcId: '01', name: '医疗急救' }],
    birthday: '1976-01-25',
    auditStatus: 0,
  })
})

test('a member who moves to another community says why', async ({ page, platform }) => {
  // Keeps failing until the wish further down takes its place, so the first opening of the time
  // picker ends in the retry text.
  await platform.refuse('dictValue', '字典服务忙')
  await page.goto('/?as=1001#/ReportResult?userId=1001')
  await button(page, '编辑').tap()
  await row(page, '居住地社区').tap()
  for (const area of ['澄湖区', '澄湖街道', '柳岸社区'])
    await page.getByText(area, { exact: true }).tap()
  await button(page, '确定').tap()
  await row(page, '服务时间').tap()
  await page.getByText('字典服务忙，请点击重试').waitFor()
  // A wish with neither reply nor status, after which the retry gets a real answer. Unlike
  // `reset`, it names this one operation.
  await platform.delay('dictValue', 0)
  await page.getByText('字典服务忙，请点击重试').tap()
  // The time reported earlier must be marked even though the choices arrived only at the second
  // try.
  await expect(button(page, '周三-晚上')).toHaveAttribute('aria-pressed', 'true')
  await back(page)
  await button(page, '提交').tap()
  // The community has changed from the one reported, so the form holds the report back until a
  // reason is given.
  await page.getByText('请填写变更原因').waitFor()
  await field(page, '变更原因').fill('搬家')
  await button(page, '提交').tap()
  await button(page, '编辑').waitFor()
  await expect(page.getByText('柳岸社区')).toBeVisible()
  // The very first request already carries the reason, so the attempt without one sent nothing.
  expect((await platform.sent('partyMemberReport'))[0].values).toMatchObject({ changeSqCause: '搬家', sssqId: '1112' })
  // A sent report leaves no draft behind.
  expect(await draft(page)).toBeNull()

  // Who has reported in comes to the card, and from there not back to the form.
  await Promise.all([page.waitForURL(/ReportForm$/), page.evaluate(() => { location.hash = '#/ReportForm' })])
  await expect(page).toHaveURL(/ReportResult\?userId=1001$/)
  await expect(page.getByText('柳岸社区')).toBeVisible()
  // The form itself has loaded nothing: the next edit would begin with it.
  expect(await platform.sent('partyMemberFormInfo')).toHaveLength(4)
})

test('a reviewer decides on the reports that wait', async ({ page, platform }) => {
  await page.goto('/?as=1002#/MemberList?type=2')
  await expect(page.getByText('正式党员').first()).toBeVisible()
  await page.getByPlaceholder('请输入党员姓名进行查找').fill('宋')
  await page.getByRole('button', { name: /待审核.*3/ }).tap()
  await expect(page.getByRole('group')).toHaveCount(1)
  // `pop` takes the latest request: the filter and the name go out together, and the list starts
  // at page 1 again.
  expect((await platform.sent('partyMemberList')).pop()!.values).toMatchObject({ auditStatus: 0, dataYear: '', keyWord: '宋', page: 1 })

  await page.getByText('宋怀瑾').tap()
  await button(page, '不通过').tap()
  await page.getByPlaceholder('请输入原因').fill('请补充住址')
  await button(page, '确认').tap()
  await button(page, '查看原因').tap()
  await expect(page.getByText('请补充住址')).toBeVisible()
  // A refusal goes out as status 1 together with the reason; waiting reports were asked for with
  // status 0.
  expect((await platform.sent('partyMemberAudit'))[0].values).toEqual({ auditStatus: 1, userId: '1013', cause: '请补充住址' })

  await back(page)
  await page.getByText('苏晚晴').tap()
  // Two buttons bear this name, the one on the report and the one in the dialog it opens. Names
  // are matched exactly, so 不通过 is not hit.
  const approve = async () => {
    await button(page, '通过').first().tap()
    await button(page.getByRole('dialog'), '通过').tap()
  }
  // Only the first approval is refused; the second must work from the same screen without opening
  // the report again.
  await platform.refuse('partyMemberAudit', '您不是该社区的管理员', 1)
  await approve()
  await page.getByText('您不是该社区的管理员').waitFor()
  // The report stays while it is asked for again.
  const report = await holdBack(page, /dybdxq/)
  await approve()
  await page.getByText('审核通过').waitFor()
  await expect(page.getByText('待生成...')).toBeVisible()
  report()
  await expect(page.getByText(/^特长：/)).toBeVisible()
  // Checked after the new report has arrived, since the old one still stood there until then.
  await expect(button(page, '不通过')).toHaveCount(0)
})
