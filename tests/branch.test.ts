/*
 * Plays the secretary, 1002, and a member, 1001, in the space of a party branch, and checks what
 * they see, add, change and delete in its tabs. The steps go through the screen, and the platform
 * fixture then shows which requests were sent and with which values. It also refuses, delays or
 * fails single operations, which brings out the order of uploading, deleting and saving. Tests
 * that submit a form several times install the clock, so that rest can pass the pause between two
 * taps without waiting.
 */
import type { Page } from '@playwright/test'
import { answered, back, button, drag, expect, hold, row, sure, test } from './platform'

/**
 * The bytes are just the name, so the files differ from one another although none of them holds a
 * real image.
 */
const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(name) })
const files = (page: Page) => page.locator('input[type=file]')
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const submit = (page: Page) => button(page, '提交').tap()
/** The buttons of forms take one tap a second. */
const rest = (page: Page) => page.clock.fastForward(1000)

test('the secretary orders, changes and deletes what the branch remembers', async ({ page, platform }) => {
  await page.goto('/?as=1002#/partyAffairs')
  await button(page, '望桥社区第一党支部').tap()
  await tab(page, '纪事').tap()
  const records = page.getByRole('article')
  // Dragging the record 150 pixels to the left brings out its buttons. The button is then sought
  // inside the record with that text, so one of the same name in another record cannot be hit.
  const choose = async (text: string, name: string) => {
    await drag(page.getByText(text), { x: -150 })
    await records.filter({ hasText: text }).getByRole('button', { name }).tap()
  }

  await choose('完成支部委员会换届选举', '上移')
  await expect(records.first()).toContainText('换届选举')
  await choose('完成支部委员会换届选举', '上移')
  // The second move is made when the record already stands first, and it still sends a number one
  // higher than the first did. The list is polled because a request may follow its tap a little
  // later.
  await expect.poll(async () => (await platform.sent('updateSpaceSort')).map(({ values }) => values.sortNum)).toEqual([231, 232])

  await choose('重温入党誓词', '修改')
  // Waiting for the old text before typing keeps a late answer from writing over the new one. The
  // pattern is anchored at the start and leaves the rest of the text open.
  await expect(page.getByPlaceholder('请填写内容')).toHaveValue(/^组织全体党员赴雾桥老码头/)
  await page.getByPlaceholder('请填写内容').fill('<b>赴老码头</b>开展主题党日')
  await submit(page)
  await page.getByText('提交成功').waitFor()
  // The tags must be readable as characters. Were they rendered as markup, this text would not be
  // found.
  await expect(records.nth(1)).toContainText('<b>赴老码头</b>')

  await choose('<b>赴老码头</b>', '删除')
  await page.getByText('删除成功').waitFor()
  await expect(page.getByText('<b>赴老码头</b>')).toHaveCount(0)
})

test('members see what is new; materials open as what they are', async ({ page, platform }) => {
  // Stands in for the phone's bridge and has to be there before the app starts. Addresses that the
  // app hands over are gathered in `opened` instead of leaving the page.
  await page.addInitScript(() => Object.assign(window, { opened: [], android: { openUrlAdapt: (url: string) => (window as any).opened.push(url) } }))
  await page.goto('/?as=1001#/branchSpace/101')
  await expect(page.getByText('林若溪（1002）')).toBeVisible()
  await expect(tab(page, '相册')).toHaveText(/相册\d/)

  // A right that is told late belongs to the tab that was left.
  await platform.delay('topic_getByType', 700, 1)
  // Listening starts before the tap that causes the request. The answer about 纪事 is 700 ms late
  // and so arrives when 相册 is open again.
  const late = answered(page, 'zbjs')
  await tab(page, '纪事').tap()
  await tab(page, '相册').tap()
  await expect(page.getByText('抗洪夜')).toBeVisible()
  // Without this wait the next check would pass at once, before the late answer had any chance to
  // bring up the button.
  await late
  await expect(page.getByRole('button', { name: '添加' })).toHaveCount(0)

  await tab(page, '资料').tap()
  await expect(button(page, '添加学习资料')).toBeVisible()
  const material = (hasText: string) => page.getByRole('article').filter({ hasText })
  await expect(material('镜头里的共产党员').getByRole('button', { name: '删除' })).toBeVisible()
  await expect(material('干部网络学院')).toContainText('未读')
  await material('干部网络学院').tap()
  await expect(material('干部网络学院')).not.toContainText('未读')
  // Handed to the phone once, with the whole query. The page itself stayed where it was, so the
  // next material can be tapped in the same list.
  expect(await page.evaluate(() => (window as any).opened)).toEqual(['https://elsewhere.test/course?id=7&from=resources'])
  await material('把支部建在网格上').tap()
  await expect(page).toHaveURL(/#\/mistbridgeNewsDetail\/2007/)
  await back(page)
  await expect(tab(page, '资料')).toHaveAttribute('aria-selected', 'true')

  await page.goto('/?as=1002#/branchSpace/102')
  await expect(page.getByText('江行简（1015）')).toBeVisible()
  // A string has to match the whole text, so this tab carries no number, unlike the pattern with a
  // digit for 相册 in the other space.
  await expect(tab(page, '资料')).toHaveText('资料')
})

test('a space that began without a network is whole after a retry', async ({ page, platform }) => {
  for (const operation of ['getOrgInfoByUserNew', 'topic_getByType', 'readSpaceInfoStatusList'])
    await platform.fail(operation, 500)
  await page.goto('/?as=1002#/branchSpace/101')
  // Who may add pictures is refused too.
  await Promise.all([answered(page, 'zbxc'), tab(page, '相册').tap()])
  await page.getByText('请点击重试').waitFor()
  await platform.reset()
  // One tap has to bring back everything that failed: the name of the branch, the button for its
  // information, the right to add and the number on the tab.
  await page.getByText('请点击重试').tap()
  await expect(page.getByRole('heading', { name: '望桥社区第一党支部' })).toBeVisible()
  await expect(button(page, '支部信息')).toBeVisible()
  await expect(button(page, '添加支部相册')).toBeVisible()
  await expect(tab(page, '相册')).toHaveText(/相册\d/)
})

test('an album loses its old pictures only when the new ones are there', async ({ page, platform }) => {
  await page.clock.install()
  await page.goto('/?as=1002#/branchSpace/101')
  await tab(page, '相册').tap()
  await page.getByText('抗洪夜').tap()
  await button(page, '照片1.jpg').tap()
  const preview = page.getByRole('dialog')
  // Measured again and again until it fills the screen's width, since a single look could catch
  // the dialog while it is still opening.
  await expect.poll(async () => (await preview.boundingBox())?.width).toBe(page.viewportSize()!.width)
  await preview.tap()
  await preview.waitFor({ state: 'hidden' })
  await button(page, '更多').tap()
  await page.getByText('编辑').tap()
  // What the album's screen has handed over is gone then.
  await expect(page).toHaveURL(/albumsAdd/)
  await page.reload()
  await expect(page.getByPlaceholder('请填写相册名称')).toHaveValue('抗洪夜')
  await button(page, '删除').first().tap()
  await files(page).setInputFiles(['a.png', 'b.png'].map(picture))

  // Three attempts walk through the order of upload, delete and save. The first stops at the
  // upload, so nothing may have been deleted; the second stops at the deletion, so nothing may
  // have been saved; the third reaches the end.
  await platform.refuse('sysFileSave', '文件过大', 1)
  await submit(page)
  await page.getByText('文件过大').waitFor()
  expect(await platform.sent('delSpaceInfoAnnex')).toEqual([])

  await platform.refuse('delSpaceInfoAnnex', '附件已归档', 1)
  await rest(page)
  await submit(page)
  await page.getByText('附件已归档').waitFor()
  expect(await platform.sent('saveSpaceInfo')).toEqual([])

  await rest(page)
  await submit(page)
  await page.getByText('提交成功').waitFor()
  const [{ values }] = await platform.sent('saveSpaceInfo')
  expect(values).toMatchObject({ title: '抗洪夜', spaceType: '3', spaceId: 'space-101-3-3' })
  expect(JSON.parse(values.annexInfo).map(({ filename }: { filename: string }) => filename).sort()).toEqual(['a.png', 'b.png'])
  // Two pictures and the one refusal make three uploads. The later attempts do not send again what
  // the platform has already taken.
  expect(await platform.sent('sysFileSave')).toHaveLength(3)
})

test('a material made of favourites', async ({ page, platform }) => {
  const source = (name: string) => page.getByRole('radio', { name })
  await page.goto('/?as=1002#/branchSpace/101')
  await tab(page, '资料').tap()
  await button(page, '添加学习资料').tap()
  await page.getByPlaceholder('请填写标题').fill('冬训书目')
  await source('分享链接').tap()
  await sure(page)
  await page.getByPlaceholder('请填写链接').fill('见群公告')
  await submit(page)
  await page.getByText('请填写链接', { exact: true }).waitFor()
  await source('我的收藏').tap()
  // Changing the source asks first. After a refusal the former source stays chosen, and with it
  // the field for the link.
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap()
  await expect(page.getByPlaceholder('请填写链接')).toBeVisible()
  await source('我的收藏').tap()
  await sure(page)
  await page.getByPlaceholder('请填写内容').fill('先看第一篇。')

  await button(page, '点击选择').tap()
  // A tap on its title would open it.
  const mark = (nr: number) => page.getByRole('checkbox').nth(nr).tap({ position: { x: 24, y: 24 } })
  await mark(1)
  // Nor does reading one cost the marks.
  await page.getByText('纪录短片｜桥畔来信').tap()
  await expect(page).toHaveURL(/videoDetail/)
  await back(page)
  await mark(0)
  await button(page, '确定').tap()
  await expect(page.getByText('共选择2个收藏')).toBeVisible()
  await submit(page)
  await page.getByText('提交成功').waitFor()

  const [{ values }] = await platform.sent('saveSpaceInfo')
  // The link typed earlier is not sent, as the source chosen last counts. A favourite is saved as
  // a route within the app in place of a file id. toEqual also fails on a field that is not listed
  // here.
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
  await button(page, '更多').tap()
  await page.getByText('编辑').tap()
  await button(page, '点击选择').tap()
  // The two marks are set again when the list opens, so this tap takes one away and leaves a count
  // of 1.
  await mark(1)
  await button(page, '确定').tap()
  await expect(page.getByText('共选择1个收藏')).toBeVisible()
  await submit(page)
  await page.getByText('提交成功').waitFor()
  expect(await platform.sent('delSpaceInfoAnnex')).toHaveLength(1)
  // The favourite that remains is already stored and is not sent again, hence the empty list
  // beside the single deletion.
  expect((await platform.sent('saveSpaceInfo'))[1].values).toMatchObject({ subType: 3, annexInfo: '[]' })
})

test('a material that tells its source wrongly loses nothing when its title changes', async ({ page, platform }) => {
  // The subType says 1, while favourites are saved with 3 in the test above. The list mixes a
  // plain file with a route, and the form has to count the route as the one favourite.
  const annexList = [{ id: '1', fileId: 'notes.pdf', fileName: 'notes.pdf' }, { id: '2', fileId: '/mistbridgeNewsDetail/5003?newsType=0', fileName: '走访慰问' }]
  await platform.reply('spaceInfoDetail', { code: 0, data: { id: 'space-101-5-3', subType: '1', title: '书目', ext: '如下', editPower: true, annexList } })
  await page.goto('/?as=1002#/branchMemorabiliaDetail/space-101-5-3/5')
  await button(page, '更多').tap()
  await page.getByText('编辑').tap()
  await expect(page.getByText('共选择1个收藏')).toBeVisible()
  await page.getByPlaceholder('请填写标题').fill('新书目')
  await submit(page)
  await page.getByText('提交成功').waitFor()
  expect((await platform.sent('saveSpaceInfo'))[0].values).toMatchObject({ title: '新书目', annexInfo: '[]' })
  // An empty list in the save and no deletion mean that both attachments stay as they are.
  expect(await platform.sent('delSpaceInfoAnnex')).toEqual([])
})

test('an honour is added, shown with its deeds as text, and deleted by a long press', async ({ page, platform }) => {
  await page.goto('/?as=1002#/partyAffairs')
  await button(page, '望桥社区第一党支部').tap()
  await tab(page, '荣誉').tap()
  await button(page, '添加支部荣誉').tap()
  await page.getByPlaceholder('请荣誉名称').fill('全国文明社区')
  await page.getByLabel('荣誉级别').getByRole('combobox').selectOption('国家级')
  await files(page).setInputFiles(picture('medal.png'))
  await submit(page)
  await page.getByText('请选择先进事迹').waitFor()
  await row(page, '先进事迹').getByRole('textbox').fill('<img src=x onerror=alert(1)>三年零投诉')
  await submit(page)
  await page.getByText('上传成功').waitFor()
  const [{ values }] = await platform.sent('honor_addOrUpdate')
  // The level picked as 国家级 travels as the code 1. The picture is given twice, by its id and by
  // its address.
  expect(values).toMatchObject({ groupId: '101', dgwId: '10', level: '1', type: 1, honorPic: expect.any(String), honorPicUrl: expect.stringContaining('/storage/') })

  const honors = page.getByRole('img', { name: '国家级' })
  await honors.first().tap()
  await expect(page.getByText('<img src=x onerror=alert(1)>三年零投诉')).toBeVisible()
  await button(page, '关闭').tap()
  await button(page, '关闭').waitFor({ state: 'hidden' })

  // Counted after the new honour has been added, so the test does not depend on how many the
  // branch had before.
  const count = await honors.count()
  await hold(honors.first())
  await sure(page)
  await page.getByText('删除成功').waitFor()
  await expect(honors).toHaveCount(count - 1)
})

test('the branch information keeps what was not touched; a refused cover locks nothing', async ({ page, platform }) => {
  await page.goto('/?as=1002#/branchSpace/101')
  await button(page, '支部信息').tap()
  await expect(page).toHaveURL(/spaceCoverAdd/)
  await page.reload()
  await expect(page.getByText('社区党支部')).toBeVisible()
  // The cover is uploaded as soon as it is picked, so the refusal comes before the form is
  // submitted, and the submit must still work.
  await platform.refuse('sysFileSave', '文件过大', 1)
  await files(page).setInputFiles(picture('cover.png'))
  await page.getByText('文件过大').waitFor()
  await submit(page)
  await page.getByText('提交成功').waitFor()
  // The refused cover leaves annexInfo empty, while the type and the date go back as they were
  // loaded, although nobody touched them.
  expect((await platform.sent('saveOrgInfoExt'))[0].values).toEqual({ orgId: '101', annexInfo: '', spaceType: '1', orgType: '1', upChangeTime: '2024-03-18' })
})
