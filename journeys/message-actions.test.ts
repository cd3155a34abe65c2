import type { Page } from '@playwright/test'
import { topicsOfChannel } from '../backend/chat/topicsOfChannel'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

async function hold(page: Page, text: string): Promise<void> {
  await page.getByRole('log').getByText(text).hover()
  await page.mouse.down()
  await page.getByRole('dialog').waitFor()
  await page.mouse.up()
}

const [mine, his] = ['Shall we go?', 'Give me a minute']
let other: Page

journey.beforeEach(async ({ backend, openApp, openSecondPage }) => {
  backend.control.changePerson('bruno', { isSuperAdmin: true })
  backend.control.say('ada', 'ada-bruno', mine)
  backend.control.say('bruno', 'ada-bruno', his)
  other = await openSecondPage({ as: 'bruno' })
  await other.goto(getDmChannelPath('ada-bruno'))
  await openApp(getDmChannelPath('ada-bruno'))
  const { topicId } = topicsOfChannel('ada-bruno')
  for (const person of ['ada', 'bruno']) await expectSubscribed(backend, person, topicId)
})

journey('people react to messages and pin them', IN_GRIMHOLLOW, async ({ page }) => {
  await hold(page, mine)
  await button(page, 'Add Reaction').click()
  await page.getByRole('searchbox').fill('wave')
  await page.getByRole('button', { name: '👋' }).click()
  const pill = button(other, '👋 1')
  await expect(pill).toHaveAttribute('aria-pressed', 'false')
  await hold(other, '👋')
  await expect(other.getByRole('dialog').getByText('Ada Fernsby')).toBeVisible()
  await other.keyboard.press('Escape')
  await pill.click()
  await expect(button(page, '👋 2')).toBeVisible()

  await hold(page, his)
  await button(page, 'Pin Message').click()
  await button(page, 'Pin Message').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await hold(other, his)
  await expect(button(other, 'Remove Pin')).toBeVisible()
  await other.keyboard.press('Escape')
})

journey('people delete and report messages', IN_GRIMHOLLOW, async ({ page, backend, expectedErrors }) => {
  expectedErrors.push(/^Sorry, something went wrong/, /deleting that message/)
  await hold(page, mine)
  await button(page, 'Edit Message').click()
  backend.control.answer('DeleteMessageMutation', { errors: [{ message: 'Not now' }] })
  const row = page.getByRole('log').locator('[data-message-element-id]').filter({ hasText: mine })
  await button(row, 'Message actions').press('Enter')
  await button(page, 'Delete Message').press('Enter')
  await button(page, 'Delete').click()
  await expect(page.getByRole('alert')).toContainText('we had a problem deleting that message')
  await expect(other.getByText(mine)).toBeVisible()
  await button(page, 'Delete').press('Enter')
  await expect(page.getByText(mine)).toHaveCount(0)
  // The focus moves to what is next to the deleted message.
  await expect(page.getByRole('log').locator(':focus')).toHaveAccessibleName('Message actions')
  await expect(other.getByText(mine)).toHaveCount(0)

  await hold(page, his)
  await button(page, 'Report').click()
  await button(page, /^Hate/).click()
  for (const text of ['Bruno Okafor', his])
    await expect(page.getByRole('dialog').getByText(text).last()).toBeVisible()
  await button(page, 'Submit report').click()
  await expect(page.getByRole('dialog', { name: 'Thank you for your report' })).toBeVisible()
})
