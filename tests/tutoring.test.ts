import { expect, test } from './platform'

test('a question goes to a tutor of the chosen department, who answers it, and the answer is rated', async ({ page, platform }) => {
  await page.goto('/?as=1004#/workVillage')
  await page.getByRole('button', { name: '提问' }).tap()
  const pick = async (row: string, choice: string) => {
    await page.locator('.text-block', { hasText: row }).tap()
    await page.getByText(choice, { exact: true }).tap()
    await expect(page.locator('.text-block', { hasText: row })).toContainText(choice)
  }
  const submit = page.getByRole('button', { name: '提交' })
  await page.getByPlaceholder('请您在此处填写问题内容').fill('族谱怎样扫描？')
  await page.locator('.text-block', { hasText: '辅导师：' }).tap()
  await page.getByText('请先选择部门').waitFor()
  await pick('辅导层级：', '市级')
  await pick('市级部门：', '市民政局')
  await page.locator('.text-block', { hasText: '辅导师：' }).tap()
  await page.locator('.people-item').first().tap()
  await expect(page.getByText('联系电话：')).toBeVisible()

  // The tutor of one department does not answer for another.
  await pick('市级部门：', '市档案馆')
  await submit.tap()
  await page.getByText('请选择辅导师！').waitFor()
  await pick('辅导师：', '陆知白')
  await platform.delay('coachSuggest', 300)
  await submit.dblclick()

  const question = page.locator('.list-wenda .item', { hasText: '族谱怎样扫描？' })
  await expect(question).toHaveCount(1)
  const [{ values }] = await platform.sent('coachSuggest')
  expect(values).toEqual({
    coachLevle: '0',
    deptId: '301',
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
  await page.getByRole('button', { name: '确认回复' }).tap()
  await expect(page.locator('.answer-text')).toHaveText('用每英寸三百点以上的精度。')
  await expect(page.getByRole('button', { name: '确认回复' })).toHaveCount(0)

  await page.goto(`/?as=1004#/tutoringVillageMyQaDetail/${id}`)
  await page.getByText('不满意').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText('评价成功！').waitFor()
  await page.goto(`/?as=1004&again#/tutoringVillageDetail/${id}`)
  await expect(page.locator('.cont-flex .active')).toHaveText('不满意')
})

test('tabs keep their lists; who has no part in it is turned away', async ({ page, platform }) => {
  await page.goto('/?as=1004#/tutoringVillage')
  const rows = page.locator('.list-wenda .item')
  await expect(rows).toHaveCount(20)
  await page.getByText('热点问答').dblclick()
  await expect(rows.first()).toContainText('点击：240')
  await page.getByText('最新问答').tap()
  await expect(rows).toHaveCount(24)
  await page.getByText('最新问答').tap()
  await page.getByText('已无更多数据').waitFor()
  expect((await platform.sent('coachSuggestList')).filter(({ values }) => values.queryType === '0').map(({ values }) => values.page)).toEqual(['1', '2', '3'])

  await page.goto('/?as=1001#/workVillage')
  await page.getByText('你没有权限访问').waitFor()
  expect(page.url()).toContain('/workVillage')
})
