import type { Page } from '@playwright/test'
import { encodeActionData } from '../src/core/navigation/url-actions/actionData'
import { awaitToast } from './awaitToast'
import { findOnMap } from './findOnMap'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { showKeyboard } from './showKeyboard'

const PLACE = { lat: 51.4769, lng: 0.001 }

journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0 } })

const getForm = (page: Page) => page.getByRole('dialog', { name: 'New post' })

journey('a photo from a game gets onto the map, and its author can share it', async ({ page, openApp }) => {
  const data = encodeActionData({ photoId: 'boat', game: 'GRIMH', showSharePrompt: 'true' })
  await openApp(`/map?lat=${PLACE.lat}&lng=${PLACE.lng}&action=showCreatePost&actionData=${data}`)
  const form = getForm(page)
  const description = form.getByRole('textbox')
  // Phones begin each sentence with a capital.
  await expect(description).toHaveAttribute('autocapitalize', 'sentences')
  await description.fill('The harbour wakes up before I do.')
  await expect(form.getByText('Quillhaven, Harrowland')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(1)
  const toast = awaitToast(page, 'Posted for 24 hours')
  await form.getByRole('button', { name: 'Submit' }).click()
  await toast

  const sheet = page.getByRole('dialog', { name: 'Thank you!' })
  await sheet.getByRole('button', { name: 'Friends' }).click()
  await page.getByText('Bruno Okafor').waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await sheet.getByRole('button', { name: 'No thanks' }).click()
  // She has never been in this game's channel, so its greeting still comes.
  await page.getByRole('dialog', { name: 'Welcome to Grimhollow' }).getByText('Got it').click()
  await expect(page).toHaveURL(/mapObjId=made-/)
  await expect(page.getByRole('region', { name: 'Selected' })).toContainText(
    'The harbour wakes up',
    MAP_TIMEOUT,
  )
})

journey(
  'a post that was being sent when the app was closed is not created twice',
  async ({ page, backend, openApp }) => {
    const getPosts = () => [...backend.data.mapObjects.placed.values()].filter(({ post }) => post)
    const submit = getForm(page).getByRole('button', { name: 'Submit' })
    await openApp('/sent-photo/boat')
    await getForm(page).getByRole('textbox').fill('Ducks!')
    backend.control.answer('CreatePostMutation', { isDone: true, never: true })
    await submit.click()
    await expect.poll(getPosts).toHaveLength(1)

    await page.goto('/sent-photo/boat')
    await expect(getForm(page).getByRole('textbox')).toHaveValue('Ducks!')
    const toast = awaitToast(page, 'Posted for 24 hours')
    await submit.click()
    await toast
    expect(getPosts()).toHaveLength(1)
  },
)

journey('a photo without a location is not posted where the map happens to be', async ({ page, openApp }) => {
  await openApp(`/map?action=showCreatePost&actionData=${encodeActionData({ photoId: 'boat' })}`)
  const failure = page.getByRole('dialog', { name: 'Unable to find location' })
  await failure.getByRole('button', { name: 'Close' }).click(MAP_TIMEOUT)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

for (const [width, height, keyboardHeight] of [
  [390, 844, 336],
  [320, 568, 253],
  [844, 390, 200],
] as const) {
  journey(
    `on a screen of ${width} × ${height}, the form points at the place and keeps what has been written`,
    async ({ page, openApp }) => {
      await page.setViewportSize({ width, height })
      await openApp('/sent-photo/bench')
      const form = getForm(page)
      const submit = form.getByRole('button', { name: 'Submit' })
      // The form opens over the map once the map has loaded.
      await expect(submit).toBeEnabled(MAP_TIMEOUT)
      await expect(async () => {
        const { x, y } = findOnMap(page, PLACE)
        const button = (await submit.boundingBox())!
        expect(x).toBeCloseTo(width / 2, -1)
        expect(y).toBeGreaterThan(button.y + button.height)
        expect(y).toBeLessThan(height - 60)
      }).toPass(MAP_TIMEOUT)

      const field = form.getByRole('textbox')
      await field.click()
      await showKeyboard(page, keyboardHeight)
      for (const part of [field, submit]) {
        await part.scrollIntoViewIfNeeded()
        await expect
          .poll(async () => {
            const { y, height: partHeight } = (await part.boundingBox())!
            return y >= 0 && y + partHeight <= height - keyboardHeight
          })
          .toBe(true)
      }

      await field.fill('Ducks!')
      await showKeyboard(page, 0)
      await page.setViewportSize({ width: height, height: width })
      await page.keyboard.press('Escape')
      const question = page.getByRole('dialog', { name: 'Discard this post?' })
      await question.getByRole('button', { name: 'Cancel' }).click()
      await expect(field).toHaveValue('Ducks!')
    },
  )
}
