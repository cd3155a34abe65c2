import type { Page } from '@playwright/test'
import { PICTURE } from '../backend/simulated/picture'
import { expect, journey } from './journey'
import { AGREED, openOnPhone } from './simulated'

const share = (page: Page, dataUri: string) =>
  page.evaluate(
    (dataUri) => window.simulatedPhone!.emit('ImageShare.onImageShareReceived', { dataUri }),
    dataUri,
  )

const signIn = async (page: Page) => {
  await page.getByRole('button', { name: 'Sign in', exact: true }).click()
  await page.getByText('Sign In With Google').click()
}

journey('a picture that another Android app shares shows until its person goes back', async ({ page }) => {
  await openOnPhone(page, 'android', AGREED, '/clubs?theme=dark')
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible()
  // Nobody is signed in yet, so the picture has to wait.
  await share(page, PICTURE)
  await signIn(page)
  await expect(page.locator(`img[src="${PICTURE}"]`)).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()
  const groups = page.getByRole('heading', { name: 'Groups' })
  await expect(groups).toBeVisible()
  await expect(page).toHaveURL(/\/clubs/)
  await expect(page.locator('body')).toHaveClass(/theme-dark/)

  for (const picture of [PICTURE, `${PICTURE}#2`]) {
    await share(page, picture)
    await expect(page.locator(`img[src="${picture}"]`)).toBeVisible()
  }
  await expect(page).toHaveURL('/experience/media-share')
  await expect(groups).toHaveCount(0)

  await page.getByRole('button', { name: 'Back' }).click()
  await expect(page).toHaveURL(/\/clubs/)
  await expect(groups).toBeVisible()

  // This time, the shared picture starts the app.
  await page.reload()
  await share(page, PICTURE)
  await expect(page.locator(`img[src="${PICTURE}"]`)).toBeVisible()
})
