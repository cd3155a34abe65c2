import { setTimeout as wait } from 'node:timers/promises'
import type { Backend } from '../backend/createBackend'
import { expectSubscribed } from './expectSubscribed'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

const write = ({ control }: Backend, channelId: string) =>
  control.say(channelId.slice('ada-'.length), channelId, 'Hello')

journey(
  'a tap opens the row that was touched, even if others are about to move up',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp }) => {
    const [touched, writing] = backend.control.crowdConversations('ada', 2)
    await openApp('/messages')
    const rows = page.locator('[data-test-name]')
    const getNames = () => rows.evaluateAll((all) => all.map((row) => row.getAttribute('data-test-name')))
    await expect(rows.first()).toHaveAttribute('data-test-name', 'Bruno Okafor')
    await expectSubscribed(backend, 'ada')
    const before = await getNames()
    const row = rows.nth(before.length - 2)
    const { x, y } = (await row.boundingBox())!

    const session = await page.context().newCDPSession(page)
    const touchPoints = [{ x: x + 100, y: y + 20 }]
    await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints })
    write(backend, writing!)
    // The count shows at once, but the row stays where it is.
    await expect(rows.last().getByText('1', { exact: true })).toBeVisible()
    expect(await getNames()).toEqual(before)
    await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await page.waitForURL(`**/messages/channel/${touched}`)
    await page.goBack()
    await expect(rows.first()).toHaveAttribute('data-test-name', before.at(-1)!)
  },
)

journey('a message costs a long list hardly more than a short one', async ({ page, backend, openApp }) => {
  const channelIds = backend.control.crowdConversations('ada', 1500)
  const [first, last] = [channelIds[0]!, channelIds.at(-1)!].map((id) =>
    page.getByText(`@${id.slice('ada-'.length)}`, { exact: true }),
  )
  await openApp('/messages')
  await expect(first!).toBeVisible()
  await expectSubscribed(backend, 'ada')
  const session = await page.context().newCDPSession(page)
  // Only the page's own work counts, however busy the machine is.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })
  const readWork = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')!.value
  }
  const measure = async () => {
    const before = await readWork()
    for (const channelId of channelIds.slice(0, 20)) {
      write(backend, channelId)
      await wait(100)
    }
    return (await readWork()) - before
  }
  // The first time, much of the code is still slow.
  await measure()
  const workOfShortList = await measure()

  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 9000)
    await expect(last!).toBeInViewport({ timeout: 100 })
  }).toPass({ intervals: [50] })
  await page.mouse.wheel(0, -999_000)
  await expect(page.locator('[data-test-name]').first()).toBeInViewport()
  await measure()
  // If every row had a box, it would be more than twice as much.
  await expect(async () => expect((await measure()) / workOfShortList).toBeLessThan(1.6)).toPass()
})
