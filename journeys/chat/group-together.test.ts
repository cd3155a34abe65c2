import type { Page } from '@playwright/test'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expectTitle } from '../expectTitle'
import { expect, IN_GRIMHOLLOW, journey } from '../journey'

const openSettings = async (page: Page, row: string) => {
  await button(page, /^Sunday walkers/).click()
  // Before that, the list's own settings could be tapped.
  await expectTitle(page, 'Sunday walkers')
  await button(page, 'Settings').click()
  await button(page, row).click()
}

journey(
  'one person renames a group, one adds somebody and one leaves, all at once: everybody sees the same',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.data.chat.channels.find(({ id }) => id === 'sunday-walkers')!.memberIds = [
      'ada',
      'bruno',
      'wanda',
    ]
    backend.data.friends.byPerson.get('bruno').friendIds = ['ada', 'cleo']
    for (const person of ['bruno', 'wanda']) backend.control.changePerson(person, { isSuperAdmin: true })
    const [bruno, wanda] = [await openSecondPage({ as: 'bruno' }), await openSecondPage({ as: 'wanda' })]
    await openApp('/messages')
    for (const other of [bruno, wanda]) await other.goto('/messages')

    await openSettings(page, 'Edit')
    await page.getByRole('textbox', { name: 'Group Name' }).fill('Sunday runners')
    await openSettings(bruno, 'Add People')
    await bruno.getByText('Cleo Marchetti').click()
    await openSettings(wanda, 'Leave Conversation')
    for (const person of ['ada', 'bruno', 'wanda']) await expectSubscribed(backend, person)
    await Promise.all([
      button(page, 'Save').click(),
      button(bruno, 'Add').click(),
      button(wanda, 'Confirm').click(),
    ])

    for (const [reader, other] of [
      [page, 'Bruno Okafor'],
      [bruno, 'Ada Fernsby'],
    ] as const) {
      await button(reader, 'View Members').click()
      const members = reader.getByRole('dialog').getByRole('listitem')
      await expect(members).toHaveText([new RegExp(`^${other}`), /^Cleo Marchetti/])
      await button(reader, 'Back').click()
      await expect(reader.getByRole('heading', { name: 'Sunday runners' }).first()).toBeVisible()
      await button(reader, 'Back').click()
      await button(reader, 'Back').click()
      await expect(button(reader, /^Sunday runners/)).toBeVisible()
    }
    await expect(wanda).toHaveURL(/\/messages$/)
    await expect(wanda.getByText(/^Sunday/)).toHaveCount(0)
  },
)
