/*
 * Checks a channel list and an article body. The list test walks through a failed page, a new try
 * and a return from an article, and compares the page numbers asked for. The article test feeds in
 * markup with scripts, styles and odd links, and records what reaches the phone's functions.
 */
import { back, expect, sure, test } from './platform'

const channel = '/?as=1001#/newsChannel?id=2&channelName=推荐'

test('a list grows at its end, survives a failed page and comes back where it was', async ({ page, platform }) => {
  await page.goto(channel)
  const rows = page.getByRole('group')
  await expect(rows).toHaveCount(10)

  await platform.refuse('contentPage', '系统维护中', 1)
  await rows.last().scrollIntoViewIfNeeded()
  await page.getByText('系统维护中', { exact: true }).waitFor()
  await sure(page)
  await expect(rows).toHaveCount(10)

  // Going up and down again brings the end of the list back into sight, which asks for the failed
  // page once more. Hence the page numbers 1, 2, 2.
  await rows.first().scrollIntoViewIfNeeded()
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(20)
  expect((await platform.sent('contentPage')).map(({ values }) => values.pageNo)).toEqual([1, 2, 2])

  // Index 13 is the 14th row and lies on the second page, so the return needs both pages and the
  // scroll position.
  const title = await rows.nth(13).getByRole('heading').innerText()
  await rows.nth(13).tap()
  await expect(rows).toHaveCount(0)
  await back(page)
  await expect(rows).toHaveCount(20)
  await expect(page.getByText(title)).toBeInViewport()
})

test('the body of an article runs nothing, covers nothing and opens its links outside', async ({ page, platform }) => {
  const contents = `
    <p>正文<a href="webs://news.example/a">链接</a></p><a href="javascript:hacked=1">坏链接</a><a href="tel:12345">热线</a>
    <img id="android" src="x" onerror="hacked=2"><script>hacked=3</script><style>.header { display: none }</style>
    <div style="position: fixed; top: 0; left: 0; width: 9999px; height: 9999px">遮挡</div>`
  // The body goes in as it is, and each piece that could run would set `hacked` to a number of its
  // own.
  await platform.reply('contentDetailNew', { code: 0, data: { newsContent: { id: '9', title: '标题' }, newsContentExt: { contents } } })
  await page.addInitScript(() => {
    const opened: string[] = []
    const open = (address: string) => opened.push(address)
    Object.assign(window, { opened, android: { openUrlAdapt: open, callNumber: open } })
  })
  await page.goto('/?as=1001#/mistbridgeNewsDetail/9')
  // Sends the click straight to the link, so it arrives even if something lies on top of it.
  await page.getByText('坏链接').dispatchEvent('click')
  for (const link of ['链接', '热线'])
    await page.getByText(link, { exact: true }).dispatchEvent('click')
  // The `webs:` address reaches the phone as `http:`, and the `tel:` link as the bare number.
  expect(await page.evaluate(() => [(window as any).hacked, (window as any).opened])).toEqual([undefined, ['http://news.example/a', '12345']])
  // A trial tap makes all the checks of a tap without tapping. It fails if the 9999-pixel box
  // covers the button or the style hides the header.
  await page.getByLabel('返回').tap({ trial: true })
})
