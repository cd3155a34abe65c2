import type { Page } from '@playwright/test'
import { postMessage } from '../backend/chat/messages/postMessage'
import { writeMessage } from '../backend/chat/messages/StoredMessage'
import { sendMutation } from '../backend/graphql/sendMutation'
import { FeatureFlag } from '../src/core/flags/FeatureFlag'
import { GraphQLErrorCode } from '../src/core/graphql/GraphQLErrorCode'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expectTitle } from './expectTitle'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, journey } from './journey'
import { showKeyboard } from './showKeyboard'
import { expectGame, openInGame, pressBack, tapPush } from './simulated'

journey.use({ viewport: { width: 390, height: 780 }, hasTouch: true })

const LIST = '/experience/grh/messages'

async function removeConversation(page: Page, action: string): Promise<void> {
  for (const name of ['Settings', action, 'Confirm']) await button(page, name).click()
}

const WAYS_TO_GAME: { name: string; channelId: string; leave: (page: Page) => Promise<unknown> }[] = [
  { name: 'the arrow', channelId: 'mila-1', leave: (page) => button(page, 'Back').dblclick() },
  { name: 'the phone’s back button', channelId: 'mila-1', leave: pressBack },
  {
    name: 'archiving it',
    channelId: 'mila-1',
    leave: (page) => removeConversation(page, 'Archive Conversation'),
  },
  {
    name: 'leaving the group',
    channelId: 'mila-3',
    leave: (page) => removeConversation(page, 'Leave Conversation'),
  },
  {
    name: 'declining it',
    channelId: 'mila-and-a-stranger',
    leave: (page) => button(page, 'Decline').click(),
  },
]
for (const { name, channelId, leave } of WAYS_TO_GAME) {
  journey(`a conversation that the game opens leads back to it by ${name}`, async ({ page, signIn }) => {
    await signIn('mila')
    await openInGame(page, 'GRIMH', {}, getDmChannelPath(channelId))
    await expect(page.locator('[data-message-id]').first()).toBeVisible()
    await leave(page)
    await expectGame(page)
    await expect(page).toHaveURL(`${LIST}/channel/${channelId}`)
  })
}

journey(
  'a notification opens a conversation over a half-written message, which is still there afterwards',
  async ({ page, signIn }) => {
    await signIn('mila')
    await openInGame(page, 'GRIMH', {}, LIST)
    const first = page.getByRole('textbox', { name: 'Message Ines Costa' })
    await button(page, /^Ines Costa/).click()
    await first.fill('I am at the')
    await tapPush(page, '/messages/channel/mila-3')
    await expectTitle(page, 'Late trams')
    // The page over it closes by itself.
    await tapPush(page, '/messages/requests')
    await expectTitle(page, 'Message Requests')
    await button(page, 'Back').click()
    await expect(page.getByRole('textbox', { name: 'Message Late trams' })).toBeVisible()

    // Another notification about the same conversation adds no step.
    await tapPush(page, '/messages/channel/mila-3?messageId=1')
    await expect(page).toHaveURL(/messageId/)
    await pressBack(page)
    await expectTitle(page, 'Ines Costa')
    await expect(first).toHaveText('I am at the')
    await pressBack(page)
    await expectTitle(page, 'Messages')
    await expect(page).toHaveURL(LIST)
    await button(page, 'Back').click()
    await expectGame(page)
  },
)

journey(
  'without a list, the game opens requests and conversations on their own, and the last one leads back',
  async ({ page, backend, signIn }) => {
    backend.control.changePerson('mila', { featureFlags: [FeatureFlag.GRH_EXPERIENCE_THEMED_DMS] })
    await signIn('mila')
    await openInGame(page, 'GRIMH', {}, '/messages')
    await expect(page.getByText('Sorry, something went wrong.')).toBeVisible()
    await openInGame(page, 'GRIMH', {}, '/messages/requests')
    await button(page, /^Ashveil/).click()
    await button(page, 'Accept').click()
    await expect(page.getByRole('textbox', { name: 'Message Ashveil' })).toBeVisible()
    // She doesn't have the flag for stickers, either.
    await expect(button(page, 'Add photo')).toBeVisible()
    await expect(button(page, 'Stickers')).toHaveCount(0)
    await pressBack(page)
    await expectTitle(page, 'Message Requests')
    await button(page, 'Back').click()
    await expectGame(page)
  },
)

journey(
  'links that lead out of the messages offer the app instead',
  async ({ page, backend, baseURL, signIn }) => {
    const write = (text: string, changes = {}) =>
      postMessage(backend.control.contextOf('bruno'), 'ada-bruno', 'bruno', writeMessage(text, changes))
    write(`${baseURL}/e/harbour-walk`)
    write('', {
      messageType: 'club-invitation',
      metadata: { invitationClubId: 'lantern-society', invitationClubVisibility: 'public' },
    })
    await signIn('ada')
    const address = `${LIST}/channel/ada-bruno`
    await openInGame(page, 'GRIMH', {}, address)
    for (const way of [button(page, 'Join Group'), page.getByRole('link', { name: /harbour-walk/ })]) {
      await way.tap()
      await expect(page.getByRole('dialog').getByRole('listitem')).toHaveText([
        'Chat with other hunters',
        'Connect with local groups',
      ])
      await button(page, 'Not now').tap()
      await expect(page.getByRole('dialog')).toHaveCount(0)
    }
    await expect(page).toHaveURL(address)
    expect(backend.control.getReceived('JoinClubMutation')).toHaveLength(0)
  },
)

journey(
  'a conversation that the game opens is requested early, and without the list',
  async ({ page, backend, signIn }) => {
    const countAsked = () => backend.control.getReceived('DmChannelFetcher_Query').length
    // After a slow start, the app would ask again for what it may have missed.
    await page.clock.setFixedTime(Date.now())
    await signIn('mila')
    // Holds back most of the app's code until this request has been sent.
    await page.route('**/MainAppRoot-*.js', async (route) => {
      await expect.poll(countAsked).toBe(1)
      await route.continue()
    })
    await openInGame(page, 'GRIMH', {}, `${LIST}/channel/mila-1`)
    await expect(page.locator('[data-message-id]').first()).toBeVisible()
    expect(countAsked()).toBe(1)
    expect(backend.control.getReceived('DmConnectionLoaderQuery')).toHaveLength(0)
  },
)

for (const [game, isOverlaid] of [
  ['GRIMH', true],
  ['GRIMH', false],
  // This game shows its own bar over the page.
  ['LMR', true],
  ['LMR', false],
] as const) {
  const way = isOverlaid ? 'covers' : 'shortens'
  journey(
    `on a phone held sideways in ${game}, a keyboard that ${way} the page leaves the last message in view`,
    async ({ page, signIn }) => {
      const size = { width: 844, height: 390 }
      await page.setViewportSize(size)
      await signIn('mila')
      await openInGame(page, game, {}, '/messages/channel/mila-2')
      const last = page.locator('[data-message-id]').last()
      await expect(last).toBeVisible()
      const field = page.getByRole('textbox', { name: /^Message/ })
      await field.tap()
      if (isOverlaid) await showKeyboard(page, 200)
      else await page.setViewportSize({ ...size, height: 190 })
      await field.fill('One\nTwo\nThree\nFour\nFive\nSix\nSeven')
      const header = (await page.locator('header').last().boundingBox())!
      const getEnds = async () => {
        const [text, send] = await Promise.all([last.boundingBox(), button(page, 'Send').boundingBox()])
        return {
          isTextShown: text!.y + text!.height - 20 > header.y + header.height && text!.y < send!.y,
          isSendShown: send!.y + send!.height < 190,
        }
      }
      await expect.poll(getEnds).toEqual({ isTextShown: true, isSendShown: true })
    },
  )
}

journey('a refused message is not reported as a failure of the app', async ({ page, backend, signIn }) => {
  backend.control.answer('SendDirectMessageMutation', {
    errors: [{ message: 'No', extensions: { code: GraphQLErrorCode.DM_SEND_REJECTED } }],
  })
  await signIn('mila')
  await openInGame(page, 'GRIMH', {}, `${LIST}/channel/mila-1`)
  await page.getByRole('textbox').fill('Hello')
  await button(page, 'Send').click()
  await expect(page.getByText('Your message cannot be sent')).toBeVisible()
})

journey.describe(() => {
  journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.5007, longitude: -0.1246 } })

  journey(
    'a player shares where they are from the game, until they stop on another device',
    async ({ page, backend, signIn }) => {
      // For somebody who stands still, only every fifth position is sent.
      backend.data.settings.client.fastLocationPushIntervalMs = '200'
      await signIn('mila')
      await openInGame(page, 'GRIMH', {}, `${LIST}/channel/mila-1`)
      for (const name of ['Share your live location', "Let's go", 'Start sharing live location'])
        await button(page, name).click()
      await expect(button(page, "You're sharing your live location")).toBeVisible()
      const countPositions = () => backend.control.getReceived('LocationHeartbeatMutation').length
      const before = countPositions()
      await expect.poll(countPositions).toBeGreaterThan(before + 2)

      await expectSubscribed(backend, 'mila')
      const { id: sessionId } = backend.data.locationSharing.at(-1)!
      await sendMutation(backend, 'mila', 'stopDmLocationSharingSession', { sessionId })
      await expect(page.getByText('Sharing ended')).toBeVisible()
      await expect(button(page, 'Share your live location')).toBeVisible()
    },
  )
})
