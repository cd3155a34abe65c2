import type { Page } from '@playwright/test'
import { ellipse, paint } from '../backend/images/paint'
import { button } from './button'
import { expect, journey } from './journey'
import { AGREED, openOnPhone, phoneOf, pressBack } from './simulated'

const [SUN, MOON] = ['#ffd166', '#d9f0f4'].map(
  (colour) => `data:image/png;base64,${paint(60, [[colour, ellipse(50, 50, 80)]]).toString('base64')}`,
) as [string, string]

const share = (page: Page, dataUri: string) =>
  page.evaluate(
    (dataUri) => window.simulatedPhone!.emit('ImageShare.onImageShareReceived', { dataUri }),
    dataUri,
  )
const picture = (page: Page, dataUri: string) => page.locator(`img[src="${dataUri}"]`)

const signIn = async (page: Page) => {
  await page.getByRole('button', { name: 'Sign in', exact: true }).click()
  await page.getByText('Sign In With Google').click()
}

journey('a picture shared by another Android app shows until the person goes back', async ({ page }) => {
  await openOnPhone(page, 'android', AGREED, '/clubs?theme=dark')
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible()
  // Nobody is signed in yet, so the picture has to wait.
  await share(page, SUN)
  await signIn(page)
  await expect(picture(page, SUN)).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()
  const groups = page.getByRole('heading', { name: 'Groups' })
  await expect(groups).toBeVisible()
  await expect(page).toHaveURL(/\/clubs/)
  await expect(page.locator('body')).toHaveClass(/theme-dark/)

  for (const shared of [SUN, MOON]) {
    await share(page, shared)
    await expect(picture(page, shared)).toBeVisible()
  }
  await expect(page).toHaveURL('/experience/media-share')
  await expect(groups).toHaveCount(0)

  await page.getByRole('button', { name: 'Back' }).click()
  await expect(page).toHaveURL(/\/clubs/)
  await expect(groups).toBeVisible()

  // This time, the shared picture starts the app.
  await page.reload()
  await share(page, SUN)
  await expect(picture(page, SUN)).toBeVisible()
})

journey(
  'a picture goes to whom the person has chosen by the time it is uploaded',
  async ({ page, backend }) => {
    const row = (name: string) => page.locator('button[role="checkbox"]', { hasText: name })
    const count = (channelId: string) => backend.data.messages.get(channelId).length
    const [bruno, crew] = [count('ada-bruno'), count('lake-crew')]
    await openOnPhone(page, 'android', phoneOf(backend, 'ada'), '/clubs')
    await expect(page.getByRole('heading', { name: 'Groups' })).toBeVisible()
    const release = backend.control.hold('UploadFileMutation')
    await share(page, SUN)
    await row('Bruno Okafor').click()
    await button(page, 'Send').click()
    await row('Lake crew').click()
    release()
    await expect(page).toHaveURL(/lake-crew/)
    expect([count('ada-bruno'), count('lake-crew')]).toEqual([bruno, crew + 1])
  },
)

journey(
  'a picture arrives once, even if the person shares the next one before that, or goes back',
  async ({ page, backend }) => {
    const sendTo = async (name: string) => {
      await page.locator('button[role="checkbox"]', { hasText: name }).click()
      await button(page, 'Send').click()
    }
    const countIn = (channelId: string) => expect.poll(() => backend.data.messages.get(channelId).length)
    const crew = backend.data.messages.get('lake-crew').length

    await openOnPhone(page, 'android', phoneOf(backend, 'ada'), '/clubs')
    await expect(page.getByRole('heading', { name: 'Groups' })).toBeVisible()
    const releaseSun = backend.control.hold('UploadFileMutation')
    await share(page, SUN)
    await sendTo('Lake crew')
    await share(page, MOON)
    await expect(picture(page, MOON)).toBeVisible()
    await expect(button(page, 'Send')).toBeDisabled()
    releaseSun()
    await countIn('lake-crew').toBe(crew + 1)
    await expect(picture(page, MOON)).toBeVisible()

    const releaseMoon = backend.control.hold('SharePhotoMutation')
    await sendTo('Lake crew')
    await expect.poll(() => backend.control.getReceived('SharePhotoMutation').length).toBe(2)
    await pressBack(page)
    await expect(page).toHaveURL(/\/clubs/)
    releaseMoon()
    await countIn('lake-crew').toBe(crew + 2)
    await expect(page.getByRole('heading', { name: 'Groups' })).toBeVisible()
    await expect(page).toHaveURL(/\/clubs/)
  },
)
