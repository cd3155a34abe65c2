import { awaitToast } from './awaitToast'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { openOnPhone, phoneOf, pressBack, tapPush } from './simulated'
import { untilLoaded } from './untilLoaded'

journey(
  'people chat with the help desk, which knows them, and go back to where they were',
  async ({ page, backend }) => {
    await openOnPhone(page, 'android', phoneOf(backend, 'ada'), '/user/settings')
    const chat = page.getByRole('dialog', { name: 'Chat with support' })
    await button(page, 'Get Support').tap()
    await expect(chat).toContainText('Hello ada!')
    await chat.getByLabel('Message').fill('My egg is gone')
    await chat.getByRole('button', { name: 'Send' }).tap()
    await expect(chat).toContainText('We will write to ada@quillmar.example soon.')

    await chat.getByRole('button', { name: 'Close chat' }).tap()
    await expect(chat).toBeHidden()
    await expect(button(page, 'Open chat')).toBeHidden()
    await button(page, 'Get Support').tap()
    await expect(chat).toContainText('My egg is gone')
    await pressBack(page)
    await expect(chat).toBeHidden()
    await expect(page.getByRole('heading', { name: 'Settings' })).toBeInViewport()
  },
)

journey(
  'a notice that comes during a chat with the help desk waits beneath it, and a notification closes the chat',
  async ({ page, backend }) => {
    await openOnPhone(page, 'ios', phoneOf(backend, 'ada'), '/user/settings')
    const chat = page.getByRole('dialog', { name: 'Chat with support' })
    await expectSubscribed(backend, 'ada')
    await button(page, 'Get Support').tap()
    await expect(chat).toBeVisible()
    const punishmentStatus = { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: ['SPAM'] } }
    backend.control.changePerson('ada', { punishmentStatus })
    const warning = page.getByRole('dialog', { name: 'Account Warning' })
    await expect(warning).toBeAttached()
    await chat.getByLabel('Message').tap()
    await chat.getByRole('button', { name: 'Close chat' }).tap()
    await button(warning, 'Close').tap()
    await expect(warning).toHaveCount(0)

    await button(page, 'Get Support').tap()
    await expect(chat).toBeVisible()
    await tapPush(page, '/messages/channel/long-march')
    await expect(chat).toBeHidden()
    await expect(page.getByRole('heading', { name: 'Long march' })).toBeInViewport()
  },
)

journey(
  'people without a network are told that the chat does not open, and can try again',
  async ({ page, context, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await openApp('/user/settings')
    await expect(button(page, 'Connections')).toBeVisible()
    await untilLoaded(page, 'ShownToast')
    await context.setOffline(true)
    const complaint = awaitToast(page, 'You are offline')
    await button(page, 'Get Support').tap()
    await complaint
    await context.setOffline(false)
    await button(page, 'Get Support').tap()
    await expect(page.getByRole('dialog', { name: 'Chat with support' })).toBeVisible()
  },
)

journey('people can read whose work the app is built on', async ({ page, openApp }) => {
  await openApp('/user/settings')
  await button(page, 'Legal').tap()
  await button(page, 'Licenses').tap()
  const notice = page.getByRole('dialog', { name: 'Licenses' })
  await expect(notice).toContainText('react-relay')
  for (const text of ['The Figtree Project Authors', 'Buf Technologies', '© OpenStreetMap contributors']) {
    await expect(notice).toContainText(text)
  }
  await notice.getByText('© OpenStreetMap contributors').scrollIntoViewIfNeeded()
  await expect(notice.getByText('© OpenStreetMap contributors')).toBeInViewport()
})
