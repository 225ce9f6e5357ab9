/*
 * Takes projects of the volunteer service from the first draft to the report: registering, handing
 * in, auditing, rating, and showing the numbers of members. 1003 acts as the owner and 1002 as the
 * auditor, and each test works on a different project. Requests are failed, refused, delayed or
 * held at chosen points, then the screen and the recorded requests are compared with what should
 * have gone out.
 */
import type { Page } from '@playwright/test'
import { answered, back, button, expect, holdBack, row, sure, test } from './platform'

const projects = (page: Page) => page.getByRole('article')
const project = (page: Page, name: string) => projects(page).filter({ hasText: name })
const picture = { name: '现场.png', mimeType: 'image/png', buffer: Buffer.from('picture') }

async function addPost(page: Page, name: string) {
  await button(page, '增加岗位').tap()
  await page.getByPlaceholder('请输入岗位名称').fill(name)
  await button(page, '确定').tap()
}

async function choosePeriod(page: Page, name: string) {
  await row(page, name).getByRole('button').tap()
  // One tap brings two wheels, one after the other. Each is confirmed as it stands and has to be
  // gone before the next step, or a tap could meet a dialog that is just closing.
  for (const title of ['开始时间', '结束时间']) {
    const wheel = page.getByRole('dialog').filter({ hasText: title })
    await button(wheel, '确定').tap()
    await wheel.waitFor({ state: 'detached' })
  }
}

test('a registration names what is missing; a draft that is saved twice is one project', async ({ page, platform }) => {
  // The types of service fail to load at first, yet the picker opened further down must offer
  // them.
  await platform.fail('getSbdProjecctFwxm', 500, undefined, 1)
  // Waiting begins together with the loading, because the answer may have passed by the time
  // `goto` is done.
  await Promise.all([answered(page, 'fwxm'), page.goto('/?as=1003#/projectRegister')])
  await button(page, '提交').tap()
  await expect(page.getByText('此为必填项')).toHaveCount(12)

  await row(page, '项目类型').getByRole('button').tap()
  await button(page, '确定').tap()
  await addPost(page, '裁判')
  await addPost(page, '裁判')
  await row(page, '招募人数').getByRole('spinbutton').fill('3')
  await row(page, '服务时长').getByRole('spinbutton').fill('1.5')
  await choosePeriod(page, '项目日期')
  await choosePeriod(page, '招募日期')
  await button(page, '我的').tap()
  await projects(page).first().waitFor()
  await back(page)
  // Five of the twelve are settled by now: type, posts, duration and the two periods. The count
  // also shows that the entries outlast the visit to 我的.
  await expect(page.getByText('此为必填项')).toHaveCount(7)
  await button(page, '提交').tap()
  // Both periods were confirmed with what the wheels offered, so the project does not start later
  // than the recruiting ends.
  await page.getByText('项目开始时间必须大于招募结束时间').waitFor()

  // The second tap need not wait until the first draft has been read again.
  await platform.delay('getSbdProjecct', 1000)
  for (const times of [1, 2]) {
    await button(page, '暂存').tap()
    await sure(page)
    await expect.poll(() => platform.sent('sbdProjecctXmdj')).toHaveLength(times)
    await page.getByText('暂存成功').waitFor()
  }
  const [first, second] = (await platform.sent('sbdProjecctXmdj')).map(({ values }) => values)
  // Two posts of the same name have to stay two, and the 3 belongs to the second one alone.
  expect(first).toMatchObject({
    projectId: '',
    projectType: '1,11',
    projectTypeValue: '河道清理',
    sssqId: '',
    sfzc: 0,
    fwsc: '1.5',
    projectGwList: [{ gwid: 1, gwmz: '裁判', yzmrs: 1, gwms: '' }, { gwid: 1, gwmz: '裁判', yzmrs: 3, gwms: '' }],
  })
  expect(second.projectId).toMatch(/./)
  // The second draft must carry the ids given by the platform. The pattern asks for at least two
  // characters, so the provisional `gwid` 1 would fail. Everything else about the posts has to be
  // unchanged, in the same order.
  expect(second.projectGwList).toEqual(first.projectGwList.map((post: object) => ({ ...post, gwid: expect.stringMatching(/../) })))
})

test('the owner hands in a draft with one more picture, then deletes the project', async ({ page, platform }) => {
  await page.goto('/?as=1003#/myProjectList')
  await page.getByPlaceholder('请输入关键字检索').fill('邻里节')
  await button(page, '搜索').tap()
  await expect(projects(page)).toHaveCount(1)
  await project(page, '邻里节').tap()
  await button(page, '编辑').tap()

  // Held back so that the first 提交 meets an unfinished upload and is turned down; otherwise the
  // project could go out without the picture.
  const upload = await holdBack(page, '**/sysFile/save')
  await page.locator('input[type=file]').setInputFiles(picture)
  await button(page, '提交').tap()
  await page.getByText('文件上传中，请稍候···').waitFor()
  upload()
  await expect(page.getByLabel('上传中')).toHaveCount(0)
  await button(page, '提交').tap()
  await sure(page)
  await page.getByText('提交成功，请等待审核').waitFor()
  const [{ values }] = await platform.sent('sbdProjecctXmdj')
  // `sfzc` is 1 for a project handed in, where the saved draft above sent 0.
  expect(values).toMatchObject({ projectId: 'project-21', sfzc: 1, sssq: '望桥社区' })
  // The picture that was there keeps its id and its `projectId`; the new one is sent without a
  // `projectId`.
  expect(values.projectFjList).toEqual([
    { fjId: 'scene-65', url: expect.any(String), fjName: '活动现场.jpg', projectId: 'project-21' },
    { fjId: expect.any(String), url: expect.any(String), fjName: '现场.png' },
  ])

  await platform.refuse('deleteSbdProjecct', '项目正在审核', 1)
  // The first round is refused and the project stays, so the same steps can be repeated and
  // succeed.
  for (const message of ['项目正在审核', '删除成功']) {
    await button(page, '删除').tap()
    await sure(page)
    await page.getByText(message).waitFor()
  }
  // Another project is awaited first, because a list that is still empty would satisfy the next
  // line.
  await expect(project(page, '社区')).not.toHaveCount(0)
  await expect(project(page, '邻里节')).toHaveCount(0)
})

test('a project that does not load cannot be overwritten', async ({ page }) => {
  await page.goto('/?as=1003#/projectRegister?projectId=gone')
  await page.getByText('记录不存在或已被删除，请点击重试').waitFor()
  // Without its data the form would be blank, and sending it would put blanks in place of the
  // project.
  await expect(button(page, '提交')).toHaveCount(0)
})

test('an auditor rejects a project with a reason', async ({ page, platform }) => {
  await page.goto('/?as=1002#/projectAuditList')
  await project(page, '老旧小区').tap()
  await button(page, '不通过').tap()
  await page.getByPlaceholder('请输入不通过原因').fill('缺少安全预案')
  await button(page, '确定').tap()
  await page.getByText('审核完成').waitFor()
  // Here 1 goes with the rejection, so `sftg` must not be read as a yes.
  expect((await platform.sent('sbdProjecctXmSh'))[0].values).toEqual({ projectId: 'project-17', sftg: 1, cause: '缺少安全预案' })

  await page.getByRole('tab', { name: '已审核' }).tap()
  await page.getByPlaceholder('请输入关键字检索').fill('老旧小区')
  await button(page, '搜索').tap()
  await project(page, '不通过').tap()
  await page.getByText('缺少安全预案').waitFor()
  await expect(button(page, '通过')).toHaveCount(0)
})

test('the owner of a completed project reports once, and rates a member once', async ({ page, platform }) => {
  await page.goto('/?as=1003#/projectEvaluateList')
  await project(page, '松溪村道').tap()
  await page.getByRole('tab', { name: '资料上传及评价' }).tap()
  await page.getByPlaceholder('请输入项目的描述').fill('全部成活')
  await button(page, '立即提交').tap()
  await page.getByText('提交成功').waitFor()
  await expect(button(page, '立即提交')).toHaveCount(0)
  expect((await platform.sent('sbdProjecctXmpj'))[0].values).toMatchObject({ projectId: 'project-13', wcqk: '全部成活', projectFjList: [] })

  const member = row(page, '沈予安')
  const place = async () => (await member.boundingBox())?.y
  await page.getByText('我也是有底线的').scrollIntoViewIfNeeded()
  const before = await place()
  await member.tap()
  await page.getByRole('radiogroup', { name: '守时程度' }).getByRole('radio').nth(3).tap()
  await button(page, '提交').tap()
  await sure(page)
  await page.getByText('评价成功').waitFor()
  // `nth` counts from 0, so `nth(3)` is the fourth mark and gives `sscd` 4. A scale left alone is
  // sent as 0.
  expect((await platform.sent('sbdProjecctDypj'))[0].values).toMatchObject({ userId: '1001', projectType: '1,12', sscd: 4, fwtd: 0, pjzt: 1 })

  await expect(page.getByPlaceholder('请输入项目的描述')).toHaveValue('全部成活')
  await expect(member.getByLabel('已评价')).toBeVisible()
  // The list has to come back at the very same scroll position, with the member now marked as
  // rated.
  expect(await place()).toBe(before)
  await member.tap()
  // A rating of 4 checks every mark up to the fourth, not just the one that was tapped.
  await expect(page.getByRole('radiogroup', { name: '守时程度' }).getByRole('radio', { checked: true })).toHaveCount(4)
  await expect(button(page, '提交')).toHaveCount(0)
})

test('numbers of members are shown to who runs the area of the project', async ({ page }) => {
  const open = async (rights: object, area: string) => {
    await page.goto('/?as=1001#/projectMemberList?projectId=project-12&path=1.11.')
    // The page has to be open before its localStorage can be written, and the reload lets the app
    // start with the new values. They are stored as JSON, so the area is kept with its quotes.
    await page.evaluate(([rights, area]) => {
      localStorage.setItem('kiosk_sbdUserPermission', rights)
      localStorage.setItem('kiosk_PATH', area)
    }, [rights, area].map(value => JSON.stringify(value)))
    await page.reload()
  }
  // The full number needs a fitting right and a fitting area. In the second row the area lacks the
  // closing dot, and a mere comparison of beginnings would let `1.11` pass for `1.11.`. In the
  // third the area fits but the right does not suffice.
  for (const [rights, area, number] of [
    [{ sfsqgly: true }, '1.11.', '13800001010'],
    [{ sfsqdzbsj: true }, '1.11', '138****1010'],
    [{ sfzzdy: true }, '1.11.', '138****1010'],
  ] as const) {
    await open(rights, area)
    await expect(page.getByText(number)).toBeVisible()
  }
})
