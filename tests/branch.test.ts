import type { Page } from '@playwright/test'
import { back, expect, test } from './platform'

const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(name) })
const submit = (page: Page) => page.getByRole('button', { name: '提交' })
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const confirm = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '确定' })
/** The buttons of forms take one tap a second. */
const rest = (page: Page) => page.waitForTimeout(1000)

async function drag(page: Page, text: string, x: number, ms = 0) {
  const box = (await page.getByText(text).first().boundingBox())!
  const touch = await page.context().newCDPSession(page)
  const [from, y] = [box.x + box.width / 2, box.y + box.height / 2]
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: from, y }] })
  for (let step = 1; x && step <= 8; step++)
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: from + x * step / 8, y }] })
  await page.waitForTimeout(ms)
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('the secretary orders, changes and deletes what the branch remembers', async ({ page, platform }) => {
  await page.goto('/?as=1002#/partyAffairs')
  await page.getByRole('button', { name: '望桥社区第一党支部' }).tap()
  await tab(page, '纪事').tap()
  const rows = page.locator('.van-swipe-cell')
  const button = (row: number, name: string) => rows.nth(row).getByRole('button', { name })

  await drag(page, '完成支部委员会换届选举', -150)
  await button(1, '上移').tap()
  await expect(rows.first()).toContainText('换届选举')
  await drag(page, '完成支部委员会换届选举', -150)
  await button(0, '上移').tap()
  await expect.poll(async () => (await platform.sent('updateSpaceSort')).map(({ values }) => values.sortNum)).toEqual([231, 232])

  await drag(page, '重温入党誓词', -150)
  await button(1, '修改').tap()
  await expect(page.getByPlaceholder('请填写内容')).toHaveValue(/^组织全体党员赴雾桥老码头/)
  await page.getByPlaceholder('请填写内容').fill('<b>赴老码头</b>开展主题党日')
  await submit(page).tap()
  await page.getByText('提交成功').waitFor()
  await expect(rows.nth(1)).toContainText('<b>赴老码头</b>')

  await drag(page, '<b>赴老码头</b>', -150)
  await button(1, '删除').tap()
  await page.getByText('删除成功').waitFor()
  await expect(page.getByText('<b>赴老码头</b>')).toHaveCount(0)
})

test('members see what is new; materials open as what they are', async ({ page, platform }) => {
  await page.addInitScript(() => Object.assign(window, { opened: [], android: { openUrlAdapt: (url: string) => (window as any).opened.push(url) } }))
  await page.goto('/?as=1001#/branchSpace/101')
  await expect(page.getByText('林若溪（1002）')).toBeVisible()
  await expect(tab(page, '相册')).toHaveText(/相册\d/)

  // A right that is told late belongs to the tab that was left.
  await platform.delay('topic_getByType', 700, 1)
  await tab(page, '纪事').tap()
  await tab(page, '相册').tap()
  await expect(page.getByText('抗洪夜')).toBeVisible()
  await page.waitForTimeout(900)
  await expect(page.getByRole('button', { name: '添加' })).toHaveCount(0)

  await tab(page, '资料').tap()
  await expect(page.getByRole('button', { name: '添加学习资料' })).toBeVisible()
  const row = (text: string) => page.locator('.people-item', { hasText: text })
  await expect(row('镜头里的共产党员').getByRole('button', { name: '删除' })).toBeVisible()
  await expect(row('干部网络学院')).toContainText('未读')
  await row('干部网络学院').tap()
  await expect(row('干部网络学院')).not.toContainText('未读')
  expect(await page.evaluate(() => (window as any).opened)).toEqual(['https://elsewhere.test/course?id=7&from=resources'])
  await row('把支部建在网格上').tap()
  await expect(page).toHaveURL(/#\/mistbridgeNewsDetail\/2007/)
  await back(page)
  await expect(tab(page, '资料')).toHaveAttribute('aria-selected', 'true')

  await page.goto('/?as=1002#/branchSpace/102')
  await expect(page.getByText('江行简（1015）')).toBeVisible()
  await expect(page.locator('.number, .dot')).toHaveCount(0)
})

test('an album loses its old pictures only when the new ones are there', async ({ page, platform }) => {
  await page.goto('/?as=1002#/branchSpace/101')
  await tab(page, '相册').tap()
  await page.getByText('抗洪夜').tap()
  await page.getByText('更多').tap()
  await page.getByText('编辑').tap()
  // What the album's screen has handed over is gone then.
  await expect(page).toHaveURL(/albumsAdd/)
  await page.reload()
  await expect(page.getByPlaceholder('请填写相册名称')).toHaveValue('抗洪夜')
  await page.getByLabel('删除').first().tap()
  await page.locator('input[type=file]').setInputFiles(['a.png', 'b.png'].map(picture))

  await platform.refuse('sysFileSave', '文件过大', 1)
  await submit(page).tap()
  await page.getByText('文件过大').waitFor()
  expect(await platform.sent('delSpaceInfoAnnex')).toEqual([])

  await platform.refuse('delSpaceInfoAnnex', '附件已归档', 1)
  await rest(page)
  await submit(page).tap()
  await page.getByText('附件已归档').waitFor()
  expect(await platform.sent('saveSpaceInfo')).toEqual([])

  await rest(page)
  await submit(page).tap()
  await page.getByText('提交成功').waitFor()
  const [{ values }] = await platform.sent('saveSpaceInfo')
  expect(values).toMatchObject({ title: '抗洪夜', spaceType: '3', spaceId: 'space-101-3-3' })
  expect(JSON.parse(values.annexInfo).map(({ filename }: { filename: string }) => filename).sort()).toEqual(['a.png', 'b.png'])
  expect(await platform.sent('sysFileSave')).toHaveLength(3)
})

test('a material made of favourites', async ({ page, platform }) => {
  await page.goto('/?as=1002#/branchSpace/101')
  await tab(page, '资料').tap()
  await page.getByRole('button', { name: '添加学习资料' }).tap()
  await page.getByPlaceholder('请填写标题').fill('冬训书目')
  await page.getByText('分享链接').tap()
  await confirm(page).tap()
  await page.getByPlaceholder('请填写链接').fill('https://elsewhere.test')
  await page.getByText('我的收藏').tap()
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap()
  await expect(page.getByPlaceholder('请填写链接')).toBeVisible()
  await page.getByText('我的收藏').tap()
  await confirm(page).tap()
  await page.getByPlaceholder('请填写内容').fill('先看第一篇。')

  await page.getByRole('button', { name: '点击选择' }).tap()
  const marks = page.getByRole('checkbox').locator('.icon-radio')
  await marks.nth(1).tap()
  await marks.nth(0).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('共选择2个收藏')).toBeVisible()
  await submit(page).tap()
  await page.getByText('提交成功').waitFor()

  const [{ values }] = await platform.sent('saveSpaceInfo')
  expect(values).toEqual({
    subType: 3,
    title: '冬训书目',
    spaceExt: '先看第一篇。',
    externalUrl: '',
    spaceType: '5',
    annexInfo: JSON.stringify([
      { fileid: '/mistbridgeNewsDetail/video002?newsType=1', filename: '纪录短片｜桥畔来信' },
      { fileid: '/mistbridgeNewsDetail/5003?newsType=0', filename: '“七一”前夕走访慰问老党员、生活困难党员' },
    ]),
  })

  // It opens again as what it is, and gives up one of them.
  await page.getByText('冬训书目').tap()
  await page.getByText('更多').tap()
  await page.getByText('编辑').tap()
  await page.getByRole('button', { name: '点击选择' }).tap()
  await marks.nth(1).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('共选择1个收藏')).toBeVisible()
  await submit(page).tap()
  await page.getByText('提交成功').waitFor()
  expect(await platform.sent('delSpaceInfoAnnex')).toHaveLength(1)
  expect((await platform.sent('saveSpaceInfo'))[1].values).toMatchObject({ subType: 3, annexInfo: '[]' })
})

test('an honour is added, shown with its deeds as text, and deleted by a long press', async ({ page, platform }) => {
  await page.goto('/?as=1002#/partyAffairs')
  await page.getByRole('button', { name: '望桥社区第一党支部' }).tap()
  await tab(page, '荣誉').tap()
  await page.getByRole('button', { name: '添加支部荣誉' }).tap()
  await page.getByPlaceholder('请荣誉名称').fill('全国文明社区')
  await page.getByLabel('荣誉级别').selectOption('国家级')
  await page.locator('input[type=file]').setInputFiles(picture('medal.png'))
  await submit(page).tap()
  await page.getByText('请选择先进事迹').waitFor()
  await page.locator('textarea').fill('<img src=x onerror=alert(1)>三年零投诉')
  await submit(page).tap()
  await page.getByText('上传成功').waitFor()
  const [{ values }] = await platform.sent('honor_addOrUpdate')
  expect(values).toMatchObject({ groupId: '101', dgwId: '10', level: '1', type: 1, honorPic: expect.any(String), honorPicUrl: expect.stringContaining('/storage/') })

  const honors = page.locator('.honor-wrap')
  await honors.first().tap()
  await expect(page.getByText('<img src=x onerror=alert(1)>三年零投诉')).toBeVisible()
  await page.getByLabel('关闭').tap()
  await page.getByLabel('关闭').waitFor({ state: 'hidden' })

  const count = await honors.count()
  await drag(page, '国家级', 0, 700)
  await confirm(page).tap()
  await page.getByText('删除成功').waitFor()
  await expect(honors).toHaveCount(count - 1)
})

test('the branch information keeps what was not touched; a refused cover locks nothing', async ({ page, platform }) => {
  await page.goto('/?as=1002#/branchSpace/101')
  await page.getByRole('button', { name: '支部信息' }).tap()
  await expect(page).toHaveURL(/spaceCoverAdd/)
  await page.reload()
  await expect(page.getByText('社区党支部')).toBeVisible()
  await platform.refuse('sysFileSave', '文件过大', 1)
  await page.locator('input[type=file]').setInputFiles(picture('cover.png'))
  await page.getByText('文件过大').waitFor()
  await submit(page).tap()
  await page.getByText('提交成功').waitFor()
  expect((await platform.sent('saveOrgInfoExt'))[0].values).toEqual({ orgId: '101', annexInfo: '', spaceType: '1', orgType: '1', upChangeTime: '2024-03-18' })
})
