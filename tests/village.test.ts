/*
 * Browser tests for the village screens: the way down through the areas to the members, the
 * figures of a village, the statistics by area and the search for persons. Each test makes a
 * request fail or wait, goes on through the screens and checks that what is shown belongs to the
 * area or search in force. Areas are sent as paths of numbers closed by dots, so `1.13.` lies
 * within `1.`. Requests that were sent are compared as well, because a wrong or needless one need
 * not show on the screen.
 */
import type { Page } from '@playwright/test'
import { back, button, expect, sure, test } from './platform'

const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text }).first()
/**
 * The key is passed as an argument because the function runs in the page, where variables of the
 * test do not exist. An entry that was not stored gives null.
 */
const stored = (page: Page, key: string) => page.evaluate(key => JSON.parse(localStorage.getItem(`kiosk_${key}`) ?? 'null'), key)

test('from the menu down to the posts of a committee member, and back', async ({ page, platform }) => {
  await page.addInitScript(() => {
    Object.assign(window, { dialled: [], android: { callNumber: (number: string) => (window as any).dialled.push(number) } })
  })
  await page.goto('/?as=1003#/villageGeneral')
  await platform.refuse('villagePostSubGroup', '系统维护中', 1)
  await page.getByText('现任“两委”人员').tap()
  await page.getByText('系统维护中，请点击重试').tap()
  // The order matters, as each area brings the cards of the next level.
  for (const area of ['北岭县', '北岭镇', '松溪村'])
    await card(page, area).tap()

  const phone = page.getByRole('button', { name: /^1\d{10}$/ }).first()
  const number = (await phone.innerText()).trim()
  await phone.tap()
  expect(await page.evaluate(() => (window as any).dialled)).toEqual([number])

  await page.getByRole('article').last().scrollIntoViewIfNeeded()
  // With a limit of 20, scrolling to the last card has to fetch page 2 for the other 6.
  await expect(page.getByRole('article')).toHaveCount(26)
  const [first, second] = await platform.sent('villageGetAppMember')
  expect(first.values).toMatchObject({ rylx: '1', name: '松溪村', channelId: '11', page: 1, limit: 20 })
  expect(second.values).toMatchObject({ mainDepid: first.values.id, page: 2 })

  await card(page, '职务：').tap({ position: { x: 30, y: 60 } })
  await page.getByText('任职情况').tap()
  await expect(page.getByText('2020-12 ~ 2024-01')).toBeVisible()
  await page.getByText('基本信息').tap()
  await page.getByText('奖惩情况').tap()
  await expect(page.getByText('2025年度')).toBeVisible()
  await back(page)
  await page.getByText('来源渠道').waitFor()
  await page.goBack()
  await expect(page.getByText('人员类型：现任“两委”人员')).toBeVisible()

  // A reload forgets what was handed over.
  await page.reload()
  await page.getByRole('article').first().waitFor()
  const { values } = (await platform.sent('villageGetAppMember')).pop()!
  // The first request also carried the name of the village, handed over by the screen before.
  // `toEqual` demands that it is gone after the reload, while the id of the area, `rylx` and
  // `channelId` are still known.
  expect(values).toEqual({ mainDepid: first.values.id, rylx: '1', channelId: '11', page: 1, limit: 20 })
  await back(page)
  await card(page, '茶坪村').waitFor()
  await page.goBack()
  await card(page, '云栖镇').waitFor()
})

test('no figures are better than empty ones, and a tap waits for the own area', async ({ page, platform }) => {
  // The own area takes a second to arrive, so the tap on 基本情况 comes too early and has to be kept
  // until the area is known.
  await platform.delay('villageGetLwzzqxByApp', 1000)
  await platform.refuse('villageGetVInfo', '统计服务维护中', 1)
  await page.goto('/?as=1003#/villageGeneral')
  await page.getByText('基本情况').tap()
  for (const area of ['北岭县', '北岭镇', '松溪村'])
    await card(page, area).tap()
  const retry = page.getByText('统计服务维护中，请点击重试')
  await expect(retry).toBeVisible()
  // The labels must be missing too, since a label without a value could be taken for an answer.
  await expect(page.getByText('是否软弱涣散村')).toBeHidden()
  await retry.tap()
  await expect(page.getByText('党员数量').locator('..')).toContainText(/\d人/)
  await page.getByRole('tab', { name: '主要产业' }).tap()
  await expect(page.getByText('是否集体经济强村')).toBeVisible()
})

/** Walks down the areas of the dialog that stands there. */
async function choose(page: Page, ...names: string[]) {
  // The names go from the top down, because a tap replaces the list by the areas below. Each tap
  // waits for its item to appear.
  for (const name of names)
    await page.getByRole('listitem').filter({ hasText: name }).tap()
}

test('the statistics follow the chosen area', async ({ page, platform }) => {
  await platform.refuse('villageGetLwzzqxByApp', '区域服务忙', 1)
  await page.goto('/?as=1003#/VillageTwoCom')
  await page.getByText('区域服务忙，请点击重试').tap()
  const rate = page.getByText('交叉任职率')
  await expect(rate).toContainText('56.99%')

  await button(page, '雾桥市').tap()
  await choose(page, '北岭县')
  // Cancelling has to drop the county chosen in the dialog: the button tapped next must still read
  // 雾桥市.
  await button(page, '取消').tap()
  await button(page, '雾桥市').tap()
  await choose(page, '北岭县', '北岭镇', '松溪村')
  // Takes back the last of three choices, so 松溪村 is dropped and 北岭镇 is what gets confirmed.
  await button(page, '上一步').tap()
  await sure(page)
  await button(page, '雾桥市-北岭县-北岭镇').waitFor()

  await button(page, '村').tap()
  await choose(page, '社区')
  await sure(page)
  await expect(page.getByText('软弱涣散社区')).toBeVisible()
  await expect(rate).toContainText('56.99%')
  const path = await stored(page, 'PATH')
  const asked = await platform.sent('villageCountApp')
  // Three requests in all: the start with `1.`, the confirmed area, and the change from village to
  // community, which turns 7 into 8 and keeps the path. The cancelled dialog and the steps within
  // the second one must send none.
  expect(asked.map(({ values: { lwLx, path } }) => [lwLx, path])).toEqual([['7', '1.'], ['7', path], ['8', path]])

  // No area goes by another's figures.
  await platform.refuse('villageCountApp', '统计服务维护中', 1)
  await button(page, '雾桥市-北岭县-北岭镇').tap()
  await button(page, '上一步').tap()
  await sure(page)
  await page.getByText('统计服务维护中，请点击重试').waitFor()
  await button(page, '雾桥市-北岭县').waitFor()
  // The button has already moved up to the county while its figures were refused. A dash has to
  // replace the 56.99% of the former area.
  await expect(rate).toHaveText('交叉任职率 -%')

  await button(page, '个人').tap()
  await expect(page.getByRole('heading', { name: '个人查询' })).toBeVisible()
  expect(await stored(page, 'VILLAGE_VORC')).toBe('社区')
})

test('above their own area, users see the names as well', async ({ page, platform }) => {
  await page.goto('/?as=1004#/VillageTwoCom')
  await button(page, '松溪村').tap()
  await button(page, '上一步').tap()
  await expect(page.getByText('已选：')).toHaveText('已选：北岭镇')
  // The details of the next area up take a second and the choice is confirmed meanwhile, yet the
  // button must end up with the name 北岭县.
  await platform.delay('villageGetVInfoDetaile', 1000)
  await button(page, '上一步').tap()
  await sure(page)
  await expect(button(page, '北岭县')).toBeVisible()
})

test('further pages belong to the search that was started', async ({ page, platform }) => {
  await platform.refuse('villageGetLwzzqxByApp2', '区域服务忙', 1)
  await page.goto('/?as=1003#/personalSearch')
  const persons = page.getByRole('article')
  await expect(persons).toHaveCount(10)
  const name = page.getByPlaceholder('人名')
  await name.fill('松年')
  // The name is typed but not yet searched for. Page 2 must still go out with the empty name, or
  // the list would mix two searches.
  await persons.last().scrollIntoViewIfNeeded()
  await expect(persons).toHaveCount(20)
  await name.press('Enter')
  await expect(persons.filter({ hasNotText: '松年' })).toHaveCount(0)
  await button(page, '雾桥市').tap()
  await button(page, '区域服务忙，请点击重试。。。').tap()
  await choose(page, '柳岸区')
  await sure(page)
  await button(page, '柳岸区').waitFor()

  const all = { mobile: '', userName: '', page: 1, path: '1.', status: 0, limit: 10 }
  // Polled, because the last request may still be on its way. Enter and the new area both start
  // again at page 1, and the area keeps the name 松年.
  await expect.poll(async () => (await platform.sent('villageGetAppMember')).map(({ values }) => values))
    .toEqual([all, { ...all, page: 2 }, { ...all, userName: '松年' }, { ...all, userName: '松年', path: '1.13.' }])
})
