/*
 * Follows a question to a tutor through asking, answering and rating, then checks the lists and
 * figures around it. The number after `as` in the address sets the user: 1004 asks, 1005 answers,
 * and 1004 rates, with the id of the question carried along in the address. `platform` works on
 * both ends, making chosen requests fail beforehand and giving out afterwards what was sent.
 */
import { button, expect, holdBack, row, sure, test } from './platform'

test('a question goes to a tutor of the chosen department, who answers it, and the answer is rated', async ({ page, platform }) => {
  await page.goto('/?as=1004#/workVillage')
  await button(page, '提问').tap()
  const pick = async (label: string, choice: string) => {
    await row(page, label).tap()
    await page.getByText(choice, { exact: true }).tap()
    await expect(row(page, label)).toContainText(choice)
  }
  const submit = button(page, '提交')
  await page.getByPlaceholder('请您在此处填写问题内容').fill('族谱怎样扫描？')
  await row(page, '辅导师：').tap()
  await page.getByText('请先选择部门').waitFor()
  await pick('辅导层级：', '市级')
  await pick('市级部门：', '市民政局')
  await pick('辅导师：', '霍青山')
  await expect(row(page, '联系电话：')).toContainText(/1\d{10}/)

  // The tutor of one department does not answer for another.
  await pick('市级部门：', '市档案馆')
  // Another department has to empty the tutor field. If 霍青山 stayed, the question would go to him
  // under the name of 市档案馆.
  await submit.tap()
  await page.getByText('请选择辅导师！').waitFor()
  await pick('辅导师：', '陆知白')

  // While it is on its way, no picker takes the question along, to be sent again.
  const arrive = await holdBack(page, '**/coach/coachSuggest')
  // The request is held, so it is still open when the second tap and the tap on the picker come.
  // One request may result, which the empty `more` confirms.
  await submit.dblclick()
  await page.getByText('提交中...').waitFor()
  await row(page, '辅导师：').tap()
  await expect(submit).toBeVisible()
  arrive()

  const question = page.getByRole('article').filter({ hasText: '族谱怎样扫描？' })
  await expect(question).toHaveCount(1)
  const [{ values }, ...more] = await platform.sent('coachSuggest')
  expect(more).toEqual([])
  // `toEqual` tells a number from a string: `deptId` is a number, the ids of persons are strings.
  // For a department of the city both area fields are sent empty.
  expect(values).toEqual({
    coachLevle: '0',
    deptId: 301,
    depetName: '市档案馆',
    areaCode: '',
    areaName: '',
    coachTeacherId: '1005',
    coachTeacherName: '陆知白',
    questionContext: '族谱怎样扫描？',
    questionerId: '1004',
    questionerName: '秦晓禾',
  })

  await page.goto('/?as=1005#/tutoringVillageTeacher')
  await question.tap()
  await page.getByPlaceholder('请输入回复内容').fill('用每英寸三百点以上的精度。')
  const id = page.url().split('/').pop()
  // Set after the question has been opened, so it hits a later read. The answer must show and the
  // button go in spite of it, or the tutor would be led to reply twice.
  await platform.refuse('getCocachSuggestInfo', '系统维护中', 1)
  await button(page, '确认回复').tap()
  await expect(page.getByText('用每英寸三百点以上的精度。')).toBeVisible()
  await expect(button(page, '确认回复')).toHaveCount(0)

  await page.goto(`/?as=1004#/tutoringVillageMyQaDetail/${id}`)
  await page.getByRole('radio', { name: '不满意' }).tap()
  await sure(page)
  await page.getByText('评价成功！').waitFor()
  // The added `again` changes more than the hash, so the page loads anew and the rating cannot
  // come from memory.
  await page.goto(`/?as=1004&again#/tutoringVillageDetail/${id}`)
  await expect(page.getByRole('radio', { checked: true })).toHaveText('不满意')
})

test('tabs keep their lists; who has no part in it is turned away', async ({ page, platform }) => {
  await page.goto('/?as=1004#/tutoringVillage')
  const rows = page.getByRole('article')
  await expect(rows).toHaveCount(20)
  await page.getByRole('tab', { name: '热点问答' }).dblclick()
  await expect(rows.first()).toContainText('点击：240')
  await page.getByRole('tab', { name: '最新问答' }).tap()
  await expect(rows).toHaveCount(24)
  await page.getByRole('tab', { name: '最新问答' }).tap()
  await page.getByText('已无更多数据').waitFor()
  // Each page of this list is asked for once and in order. Neither changing tabs nor tapping the
  // open tab again may start it over.
  expect((await platform.sent('coachSuggestList')).filter(({ values }) => values.queryType === '0').map(({ values }) => values.page)).toEqual(['1', '2', '3'])

  await page.goto('/?as=1001#/workVillage')
  await page.getByText('你没有权限访问').waitFor()
  expect(page.url()).toContain('/workVillage')
})

test('figures that could not be had are asked for again', async ({ page, platform }) => {
  const isOffline = { code: 444, message: '网络异常，请稍候再试' }
  const retry = page.getByText('请点击重试')
  // The last argument limits the failure to one request, so the retry gets the real figures.
  await platform.reply('coachTeacherInfo', isOffline, 1)
  await page.goto('/?as=1005#/tutoringVillageTeacher')
  await retry.tap()
  await expect(page.getByText('姓名 陆知白')).toBeVisible()

  await platform.reply('coachDeptInfo', isOffline, 1)
  await page.goto('/?as=1006#/tutoringVillageLeader')
  await retry.tap()
  await expect(page.getByText('本部门共收到问题')).toHaveText(/\d+个/)
})
