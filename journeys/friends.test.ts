import type { Page } from '@playwright/test'
import { answerInvitation } from '../backend/users/friends/invitations'
import { button } from './button'
import { expectToListen } from './expectToListen'
import { expect, journey } from './journey'
import { openInGame } from './simulated'
import { putFinger, untilFingersAreFollowed } from './touch'
import { untilDrawn } from './untilDrawn'

const title = (page: Page, name: string) => page.getByRole('heading', { name, level: 1, exact: true })

journey('somebody parts from a friend, whom their page no longer counts', async ({ page, openApp }) => {
  await openApp('/user')
  await button(page, '5 Friends').click()
  await page.getByPlaceholder('Search').fill('OKAFOR')
  await expect(page.getByText('@greta')).toHaveCount(0)
  await button(page, 'Edit').click()
  await button(page, 'Unfriend, Bruno Okafor').click()
  await button(page, 'Unfriend').click()
  await expect(title(page, '4 Friends')).toBeVisible()
  await expect(page.getByText('Nobody found')).toBeVisible()
  await button(page, 'Clear').click()
  await expect(page.getByText('@greta')).toBeVisible()
  await page.goBack()
  await expect(button(page, '4 Friends')).toBeVisible()
  await expect(page).toHaveURL('/user')
})

journey(
  'somebody finds a player to befriend, and sees at once who has agreed',
  async ({ page, backend, openApp }) => {
    await openApp('/user')
    await expect(button(page, '5 Friends')).toBeVisible()
    await expectToListen(backend, 'ada')
    answerInvitation(backend.data, 'pilar', 'ada', true)
    await expect(button(page, '6 Friends')).toBeVisible()

    await button(page, 'Add Friends').click()
    await page.getByPlaceholder('Find Friends').fill('cleo')
    await untilDrawn(page)
    await page.keyboard.press('Enter')
    await button(page, 'Add, Cleo Marchetti').click()
    await button(page, 'Add Friend').click()
    await expect(page.getByRole('button', { name: 'Pending, Cleo Marchetti' })).toBeDisabled()
    answerInvitation(backend.data, 'cleo', 'ada', true)
    await expect(page.getByRole('button', { name: 'Friend, Cleo Marchetti' })).toBeDisabled()
    await page.goBack()
    await expect(button(page, '7 Friends')).toBeVisible()
  },
)

journey(
  'the page’s addresses open the settings, and lead back to what lay below',
  async ({ page, signIn }) => {
    const goTo = (path: string) => page.evaluate((path) => window.simulatedGame!.emit('navigate', path), path)
    await signIn('ada')
    await openInGame(page, 'LMR', {}, '/user/settings')
    await expect(title(page, 'Settings')).toBeInViewport({ ratio: 1 })
    await untilFingersAreFollowed(page)
    const finger = await putFinger(page.locator('body'), [20, 500])
    await finger.move(250, 4)
    await finger.lift()
    await expect(title(page, 'Settings')).toHaveCount(0)
    await expect(page).toHaveURL(/\/user(\?|$)/)

    for (const [name, slide, isLeft] of [
      ['5 Friends', '5 Friends', false],
      ['Add Friends', 'Add Friends', true],
    ] as const) {
      await button(page, name).click()
      await expect(title(page, slide)).toBeVisible()
      await goTo('/user/settings')
      await expect(title(page, 'Settings')).toBeVisible()
      await goTo('/user')
      await expect(title(page, 'Settings')).toHaveCount(0)
      await expect(title(page, slide)).toHaveCount(isLeft ? 0 : 1)
      if (!isLeft) await button(page, 'Back').click()
    }
    await expect(button(page, 'Add Friends')).toBeVisible()
  },
)
