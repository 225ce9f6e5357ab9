import type { Page } from '@playwright/test'
import { back, expect, test } from './platform'

const card = (page: Page, text: string) => page.locator('.record-card', { hasText: text }).first()
const stored = (page: Page, key: string) => page.evaluate(key => JSON.parse(localStorage.getItem(`kiosk_${key}`) ?? 'null'), key)

test('from the menu down to the posts of a committee member, and back', async ({ page, platform }) => {
  await page.addInitScript(() => {
    Object.assign(window, { dialled: [], android: { callNumber: (number: string) => (window as any).dialled.push(number) } })
  })
  await page.goto('/?as=1003#/villageGeneral')
  await platform.refuse('villagePostSubGroup', '系统维护中', 1)
  await page.getByText('现任“两委”人员').tap()
  await page.getByText('请点击重试').tap()
  for (const area of ['北岭县', '北岭镇', '松溪村'])
    await card(page, area).tap()

  const phone = page.locator('.tel').first()
  const number = (await phone.innerText()).trim()
  await phone.tap()
  expect(await page.evaluate(() => (window as any).dialled)).toEqual([number])

  await page.locator('.scroll-view').evaluate((box) => { box.scrollTop = box.scrollHeight })
  await expect(page.locator('.record-card')).toHaveCount(26)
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
  await page.locator('.record-card').first().waitFor()
  const { values } = (await platform.sent('villageGetAppMember')).pop()!
  expect(values).toEqual({ mainDepid: first.values.id, rylx: '1', channelId: '11', page: 1, limit: 20 })
  await back(page)
  await card(page, '茶坪村').waitFor()
  await page.goBack()
  await card(page, '云栖镇').waitFor()
})

test('the statistics follow the chosen area, and the search too', async ({ page, platform }) => {
  await page.goto('/?as=1003#/VillageTwoCom')
  const area = page.locator('.category-box .location')
  await expect(page.getByText('交叉任职率 56.99%')).toBeVisible()

  const choose = async (...names: string[]) => {
    await area.tap()
    for (const name of names)
      await page.getByRole('listitem').filter({ hasText: name }).tap()
  }
  await choose('北岭县')
  await page.getByText('取消').tap()
  await expect(area).toHaveText('雾桥市')
  await choose('北岭县', '北岭镇', '松溪村')
  await page.getByText('上一步').tap()
  await page.getByText('确定').tap()
  await expect(area).toHaveText('雾桥市-北岭县-北岭镇')

  await page.locator('.village .location').tap()
  await page.getByRole('listitem').filter({ hasText: '社区' }).last().tap()
  await page.getByText('确定').tap()
  await expect(page.getByText('软弱涣散社区')).toBeVisible()
  const path = await stored(page, 'PATH')
  const asked = await platform.sent('villageCountApp')
  expect(asked.map(({ values: { lwLx, path } }) => [lwLx, path])).toEqual([['7', '1.'], ['7', path], ['8', path]])

  await page.getByText('个人').tap()
  expect(await stored(page, 'VILLAGE_VORC')).toBe('社区')
  await page.getByPlaceholder('人名').fill('松年')
  await page.getByPlaceholder('人名').press('Enter')
  await page.locator('.location').tap()
  await page.getByRole('listitem').filter({ hasText: '柳岸区' }).tap()
  await page.getByText('确定').tap()
  await expect(page.locator('.search-box .location')).toHaveText('柳岸区')
  await expect.poll(async () => (await platform.sent('villageGetAppMember')).pop()?.values)
    .toEqual({ mobile: '', userName: '松年', page: 1, path: '1.13.', status: 0, limit: 10 })
})
