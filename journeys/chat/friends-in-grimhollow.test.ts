import type { Locator } from '@playwright/test'
import { button } from '../button'
import { expect, journey } from '../journey'
import { OFFLINE_ERRORS } from '../OFFLINE_ERRORS'
import { openInGame } from '../simulated'
import { touchDown } from '../touch'

journey.use({ viewport: { width: 390, height: 780 }, hasTouch: true })

const findPerson = (dialog: Locator, name: string) =>
  dialog.locator('button[role=checkbox]', { hasText: name })

async function scrollTo(dialog: Locator, person: Locator) {
  while (!(await person.isVisible())) {
    const finger = await touchDown(dialog, [200, 700])
    await finger.move(0, -500)
    // The finger rests first, or the list would keep gliding under the next tap.
    await dialog.page().waitForTimeout(100)
    await finger.lift()
  }
}

journey(
  'a player scrolls through all their friends, starts a group with some and adds another to it',
  async ({ page, signIn, backend, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await signIn('quirin')
    await openInGame(page, 'GRIMH', {}, '/messages')
    await button(page, 'New Message').tap()
    const dialog = page.getByRole('dialog', { name: 'New Message' })
    await expect(findPerson(dialog, 'Foxglove')).toBeVisible()
    expect(backend.control.getReceived('CorvantaUserFriendsListConnectionLoaderQuery')).toHaveLength(1)
    await scrollTo(dialog, findPerson(dialog, 'Parisa Abadi'))
    await findPerson(dialog, 'Parisa Abadi').tap()

    await dialog.getByRole('textbox', { name: 'To:' }).tap()
    await page.context().setOffline(true)
    await page.keyboard.type('zora')
    await expect(dialog.getByText('No one found')).toBeVisible()
    await page.context().setOffline(false)
    await findPerson(dialog, 'Foxglove').tap()
    await expect(findPerson(dialog, 'Foxglove')).toHaveAttribute('aria-checked', 'true')
    await button(dialog, 'Create').tap()
    await expect(page.getByRole('heading', { name: 'Parisa Abadi, Foxglove' })).toBeVisible()

    await button(page, 'Settings').tap()
    await button(page, 'Add People').tap()
    const adding = page.getByRole('dialog', { name: 'Add People' })
    await findPerson(adding, 'Ashfall').tap()
    await expect(findPerson(adding, 'Foxglove')).toHaveCount(0)
    await button(adding, 'Add').tap()
    await button(page, 'View Members').tap()
    await expect(page.getByRole('dialog').getByRole('listitem')).toHaveText([
      /^Parisa Abadi/,
      /^Foxglove/,
      /^Ashfall/,
    ])
  },
)
