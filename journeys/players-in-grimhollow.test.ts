import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { button } from './button'
import { scrollToNumber } from './chat/scrollToNumber'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'
import { nameHunter } from './nameHunter'
import { openInGame } from './simulated'

journey.use({ viewport: { width: 390, height: 780 }, hasTouch: true })

/** Leaves Mila only one conversation, with four others who all play. */
function prepareHunters(backend: Backend) {
  const { chat } = backend.data
  chat.channels = chat.channels.filter(({ id }) => id === 'mila-2')
  const { memberIds } = chat.channels[0]!
  for (const id of memberIds) nameHunter(backend, id, `Hunter ${id}`)
  return memberIds
}

const getAsked = (page: Page) =>
  page.evaluate(() =>
    window
      .simulatedGame!.calls.filter(({ action }) => action === 'getAvatarImage')
      .map(({ parameters }) => parameters.playerId ?? 'me'),
  )

journey('the game draws each player of a long conversation once', async ({ backend, page, signIn }) => {
  const memberIds = prepareHunters(backend)
  for (let count = 1; count <= 20; count++)
    for (const id of memberIds) backend.control.say(id, 'mila-2', `${id}, ${count}: Hello`)
  const expected = memberIds.map((id) => (id === 'mila' ? 'me' : `${id}@grimhollow`)).sort()

  await signIn('mila')
  await openInGame(page, 'GRIMH', {}, '/messages')
  const row = button(page, /Hunter/)
  await row.tap()
  const last = page.getByText(`${memberIds.at(-1)}, 20: Hello`)
  await expect(last).toBeInViewport()
  await expect.poll(async () => (await getAsked(page)).sort()).toEqual(expected)
  await scrollToNumber(page, 1)

  await page.locator('header').getByRole('button', { name: 'Back', exact: true }).tap()
  await row.tap()
  await expect(last).toBeInViewport()
  const picture = page.getByRole('button', { name: `Hunter ${memberIds.at(-1)}`, exact: true }).last()
  await expect(picture.locator('[style*="data:image"]')).toBeVisible()
  expect((await getAsked(page)).sort()).toEqual(expected)

  // The app's own picture also opens the profile, even where it sticks out.
  const { x, y, width, height } = (await picture.boundingBox())!
  await page.touchscreen.tap(x + width - 8, y + height + 5)
  await expect(page.getByRole('dialog')).toContainText(`Hunter ${memberIds.at(-1)}`)
})

for (const InteropVersion of [3, 5, 8]) {
  journey(
    `people read and write while a game of version ${InteropVersion} is silent, then answers wrongly`,
    async ({ backend, page, signIn }) => {
      const [writer] = prepareHunters(backend).filter((id) => id !== 'mila')
      await page.clock.install()
      const untilAnswered = followRequests(page)
      await signIn('mila')
      await openInGame(
        page,
        'GRIMH',
        { clientInfo: { InteropVersion }, answers: { getAvatarImage: { never: true } } },
        '/messages/channel/mila-2',
      )
      await page.getByRole('textbox', { name: /Message/ }).fill('Who is there?')
      await button(page, 'Send').tap()
      await expect(page.locator('[data-message-id]', { hasText: 'Who is there?' })).toBeVisible()
      const isAsked = InteropVersion > 3
      if (isAsked) await expect.poll(() => getAsked(page)).toContain('me')

      await untilAnswered()
      await page.clock.fastForward(31_000)
      await page.evaluate(() =>
        window.simulatedGame!.answer('getAvatarImage', { never: false, data: { imageDataUrl: 7 } }),
      )
      backend.control.say(writer!, 'mila-2', 'Me!')
      await expect(page.getByText('Me!')).toBeVisible()
      const wasRefused = () =>
        page.evaluate(() => window.simulatedGame!.calls.some(({ accepted }) => accepted[0] === false))
      if (isAsked) await expect.poll(wasRefused).toBe(true)
      else expect(await getAsked(page)).toEqual([])
      await expect(page.getByRole('button', { name: `Hunter ${writer}` }).last()).toHaveText(/^H/)
    },
  )
}
