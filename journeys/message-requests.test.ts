import type { Page } from '@playwright/test'
import { sendMutation } from '../backend/graphql/sendMutation'
import { encodeActionData } from '../src/core/navigation/url-actions/actionData'
import { awaitToast } from './awaitToast'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expectTitle } from './expectTitle'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'
import { openOnPhone, phoneOf, pressBack, tapPush } from './simulated'

const write = async (page: Page, name: string, text: string) => {
  await page.getByRole('textbox', { name: `Message ${name}` }).fill(text)
  await button(page, 'Send').click()
}

journey(
  'a stranger writes, and both can talk once that is accepted; a declined request is gone for good',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage, isInGrimhollow }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    await openApp('/messages', { as: 'bruno' })
    const brunosFirst = button(page, /^(Ada Fernsby|Mila Sorensen)/).first()
    await expect(brunosFirst).toContainText('Ada')
    await expectSubscribed(backend, 'bruno')

    const other = await openSecondPage({ as: 'mila' })
    if (isInGrimhollow) {
      // The game has its own profiles, from which it opens the conversation.
      await sendMutation(backend, 'mila', 'createMessageRequest', { recipientId: 'bruno' })
      await other.goto('/messages')
      await expectTitle(other, 'Messages')
      await tapPush(other, getDmChannelPath('mila-bruno'))
    } else {
      await other.goto(`/messages?action=viewUser&actionData=${encodeActionData({ userId: 'bruno' })}`)
      await button(other.getByRole('dialog', { name: 'Profile' }), 'Message').click()
    }
    await write(other, 'Bruno Okafor', 'Do you have the raid maps?')

    await button(page, 'Message Requests').click()
    await button(page, 'Mila Sorensen').click()
    await expect(page.getByText('Do you have the raid maps?')).toBeVisible()
    await expect(page.getByRole('textbox', { name: /^Message/ })).toHaveCount(0)
    await button(page, 'Accept').click()
    await write(page, 'Mila Sorensen', 'I do!')
    await expect(other.getByText('I do!')).toBeVisible()

    await button(other, 'Back').click()
    await expect(button(other, /^(Bakery breakfast|Bruno Okafor)/).first()).toContainText('Bruno')
    await button(page, 'Back').click()
    await expect(page).toHaveURL(/\/messages\/requests$/)
    await button(page, 'Back').click()
    await expect(brunosFirst).toContainText('Mila')
    await expect(button(page, 'Message Requests')).toHaveCount(0)

    const unread = page.getByRole('link', { name: 'Messages Unread' })
    await expect(unread).toHaveCount(0)
    await sendMutation(backend, 'lena', 'createMessageRequest', { recipientId: 'bruno' })
    backend.control.say('lena', 'lena-bruno', 'Buy my cakes')
    // The game has no tab bar.
    if (!isInGrimhollow) await expect(unread).toBeVisible()
    await button(page, 'Message Requests').click()
    await button(page, /^Lena/).click()
    await expect(page.getByText('Buy my cakes')).toBeVisible()
    await button(page, 'Decline').click()
    await expect(page).toHaveURL(/\/messages\/requests$/)
    await expect(button(page, /^Lena/)).toHaveCount(0)
    for (const isReloaded of [false, true]) {
      if (isReloaded) await page.goto('/messages')
      else await button(page, 'Back').click()
      await expect(brunosFirst).toContainText('Mila')
      await expect(button(page, 'Message Requests')).toHaveCount(0)
      await expect(unread).toHaveCount(0)
    }
  },
)

journey(
  'messages stay hidden until somebody has agreed to the guidelines',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/500/, /Sorry, something went wrong/)
    await sendMutation(backend, 'mila', 'createDMChannel', { name: '', userIds: ['theo'] })
    const question = page.getByRole('dialog', { name: 'Start messaging' })
    const agree = button(question, 'I UNDERSTAND AND AGREE')
    await openOnPhone(page, 'android', phoneOf(backend, 'theo'), getDmChannelPath('mila-theo'))
    await expect(question).toBeVisible()
    // Going back doesn't count as an answer.
    await pressBack(page)
    await expect(question).toBeVisible()
    await button(question, 'No thanks').click()
    await expect(page).toHaveURL('/clubs')
    await expect(question).toHaveCount(0)

    await page.getByRole('link', { name: 'Messages' }).click()
    await expect(question).toBeVisible()
    backend.control.answer('UpdateAcceptedDisclaimersMutation', { status: 500 })
    const apology = awaitToast(page, 'Sorry, something went wrong. Please try again.')
    await agree.click()
    await apology
    await expect(agree).toHaveAttribute('aria-busy', 'false')
    await agree.click()
    await expect(question).toHaveCount(0)
    await write(page, 'Mila Sorensen', 'Here I am')
    await expect(page.getByText('Here I am')).toBeVisible()
    expect(backend.data.agreements.get('theo').acceptedDisclaimers).toEqual({ DM: true, groupDM: false })
  },
)
