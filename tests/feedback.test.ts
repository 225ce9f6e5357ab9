/*
 * Tests the two help screens: sending a suggestion with pictures, and reading common questions.
 * The first test holds, refuses and delays requests so that taps fall into the middle of an upload
 * or a submit, then checks that one suggestion went out with the right files. The second follows a
 * paged list whose pinned rows must not return on later pages, and the reports that a visit to an
 * article causes.
 */
import { back, button, drag, expect, holdBack, sure, test } from './platform'

const picture = (content: string) => ({ name: 'IMG_0001.png', mimeType: 'image/png', buffer: Buffer.from(content) })

test('a suggestion goes out once, with the pictures that are left, and stands in the list', async ({ page, platform }) => {
  await page.goto('/?as=1002#/demandSurveyFeedback')
  const submit = button(page, '提交')
  await sure(page)
  await submit.tap()
  await page.getByText('请填写标题', { exact: true }).waitFor()
  await page.getByPlaceholder('请填写标题').fill('夜间模式')
  await page.getByPlaceholder('请填写反馈内容').fill('晚上屏幕太亮。')

  // Phones give many photos the same name.
  const uploads = await holdBack(page, '**/sysFile/save')
  // Three files with one name and different contents: the form can't tell them apart by name.
  await page.locator('input[type=file]').setInputFiles(['first', 'second one', 'the third one'].map(picture))
  // The middle picture is removed while all three uploads are held. Its late answer must not bring
  // it back.
  await page.getByLabel('删除').nth(1).tap()
  await submit.tap()
  await page.getByText('文件上传中...').waitFor()
  uploads()
  await expect(page.getByLabel('上传中')).toHaveCount(0)

  await platform.refuse('sysFileSave', '文件过大', 1)
  await page.locator('input[type=file]').setInputFiles(picture('refused'))
  await page.getByText('文件过大').waitFor()
  // Three pictures less the deleted one leave two. The refused fourth has to disappear from the
  // form by itself.
  await expect(page.getByLabel('删除')).toHaveCount(2)

  await platform.delay('suggestAdd', 500)
  // The answer takes half a second, so the second tap comes while the first submit is still open.
  // It must send nothing, which the empty `more` confirms.
  await submit.dblclick()
  await page.getByText('提交成功，感谢参与!').waitFor()
  await sure(page)

  const [{ values }, ...more] = await platform.sent('suggestAdd')
  expect(more).toEqual([])
  // Two ids joined by one comma: neither the deleted nor the refused picture is among them.
  expect(values).toEqual({ title: '夜间模式', content: '晚上屏幕太亮。', files: expect.stringMatching(/^\w+,\w+$/) })

  const entry = page.getByRole('article').filter({ hasText: '夜间模式' })
  await expect(entry).toContainText('未回复')
  await entry.tap()
  await expect(page.getByRole('button', { name: 'IMG_0001.png' })).toHaveCount(2)
  await expect(page.getByText('回复内容：')).toHaveCount(0)
})

test('common questions: pinned ones first, each once; a visit is counted and reported', async ({ page, platform }) => {
  await page.goto('/?as=1001#/myCommonQuestion')
  const rows = page.getByRole('heading', { level: 2 })
  await expect(rows.first()).toContainText('置顶')
  await expect(rows).toHaveCount(12)
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(13)
  const [first, second] = await platform.sent('specialList')
  expect(first.values).toEqual({ channelId: 'questions', pageNo: 1, pageSize: 10, summary: '', title: '', excludeIds: [] })
  // The first request asks for 10 questions and 12 rows appear. The next one names two ids to
  // leave out, so pinned questions don't turn up again further down.
  expect(second.values).toMatchObject({ pageNo: 2, excludeIds: ['questions001', 'questions002'] })
  await rows.first().scrollIntoViewIfNeeded()
  // Pulling the list down at its top loads it anew, which makes the third request.
  await drag(rows.first(), { y: 250 })
  await expect.poll(async () => (await platform.sent('specialList')).length).toBe(3)
  await expect(rows.first()).toContainText('置顶')

  await page.getByText('忘记密码怎么办？').tap()
  await page.getByText('在登录页点“忘记密码”').waitFor()
  // After a reload the article has nothing but its address to load from.
  await page.reload()
  await page.getByText('在登录页点“忘记密码”').waitFor()
  await back(page)
  await expect(rows.first()).toBeVisible()
  const read = await platform.sent('updateCount')
  expect(read[0].values).toEqual({ contentId: 'questions003', type: 1 })
  await expect.poll(async () => (await platform.sent('upUserBehavior')).map(({ values }) => values.content_id)).toContain('questions003')
})
