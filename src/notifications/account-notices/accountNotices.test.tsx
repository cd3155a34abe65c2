import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { startBackend } from '../../../testing/startBackend'
import { openNotification } from '../page/openNotifications.testing'
// Loaded beforehand, since this takes long on a busy machine.
import '@/accounts/moderation/AccountViolationNotices'
import '@/accounts/removed-content/AppealReceivedDialog'
import '@/accounts/removed-content/AppealResultDialog'
import '@/accounts/removed-content/ContentViolationInfoDialog'

const POST = { contentId: 'ada-bench', contentType: 'POST' }
const QUERY = 'ContentViolationAppealResultNotificationQuery'

const findRow = (name: RegExp) => screen.findByRole('button', { name })
const readDialog = async () => (await screen.findByRole('dialog')).textContent

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
})

it.each<[string, object, RegExp, RegExp]>([
  [
    'account_suspension',
    { latestExpirationTimestamp: Date.parse('2100-03-05T12:00'), reasons: ['SPAM', 'constructor'] },
    /until 3\/5\/2100\./,
    /temporarily suspended.*policies:Spam policyYou.*Mar 5, 2100/,
  ],
  ['content_violation', POST, /Tap to learn more/, /has been removed.*Spam policy.*Free seats/],
  ['content_violation_appeal_received', POST, /received your appeal/, /review our Player Guidelines/],
  [
    'content_violation_appeal_result',
    { ...POST, appealResult: 'SUCCESS' },
    /reviewed and processed/,
    /was approved.*restored.*Free seats/,
  ],
  [
    'content_violation_appeal_result',
    { ...POST, contentType: 'CLUB_CHANNEL', appealResult: 'FAIL', punishmentReason: 'SPAM' },
    /reviewed and processed/,
    /was rejected.*Removed: Group channel.*policies:Spam policyPlease/,
  ],
  [
    'content_violation_appeal_result',
    { ...POST, appealResult: 'FAIL', punishmentReason: 'constructor' },
    /reviewed and processed/,
    /Removed: Post.*policies:General content violation policyPlease/,
  ],
])('opens the notice of a notification of type %s with %j', async (type, metadata, text, notice) => {
  const { user } = openNotification(type, metadata)
  await user.click(await findRow(text))
  await waitFor(async () => expect(await readDialog()).toMatch(notice))
  await user.click(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

it.each([[null], [{}], [{ latestExpirationTimestamp: 'soon', reasons: 'SPAM' }], [[7]]])(
  'leaves out the date of a suspension whose end can’t be read in %j',
  async (metadata) => {
    const { user } = openNotification('account_suspension', metadata)
    const row = await findRow(/suspended due to violating our Player Guidelines/)
    expect(document.body.textContent).not.toMatch(/until|Invalid/)
    await user.click(row)
    expect(await readDialog()).not.toMatch(/Invalid|NaN|\d/)
  },
)

it('opens the guidelines from a warning, and from a suspension together with its notice', async () => {
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null)
  const { user, unmount } = openNotification('warning', { reasons: 5 })
  await user.click(await screen.findByRole('link', { name: 'player guidelines' }))
  expect(openWindow.mock.calls[0]![0]).toBe(EXTERNAL_LINKS.PLAYER_GUIDELINES_URL)
  expect(screen.queryByRole('dialog')).toBeNull()
  unmount()

  const { user: other } = openNotification('account_suspension', {})
  await other.click(await screen.findByRole('link', { name: 'Player Guidelines' }))
  expect(await readDialog()).toMatch(/temporarily suspended/)
  expect(openWindow).toHaveBeenCalledTimes(2)
})

it.each([
  ['a comment', { ...POST, contentType: 'COMMENT', appealResult: 'SUCCESS' }],
  ['another result', { ...POST, appealResult: 'MAYBE' }],
])('opens nothing for the result of an appeal about %s', async (_, metadata) => {
  const { user } = openNotification('content_violation_appeal_result', metadata)
  await user.click(await screen.findByText(/reviewed and processed/))
  expect(screen.queryByRole('button', { name: /reviewed/ })).toBeNull()
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('says that restored content is unavailable if it can’t be loaded, and requests it again the next time', async () => {
  const backend = startBackend()
  backend.control.answer(QUERY, { status: 500 })
  const { user } = openNotification(
    'content_violation_appeal_result',
    { ...POST, appealResult: 'SUCCESS' },
    backend,
  )
  const row = await findRow(/reviewed and processed/)
  await user.click(row)
  await screen.findByText('Content is unavailable')
  await user.click(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  await user.click(row)
  await screen.findByText(/Free seats/)
})

it.each([
  ['content_violation', { contentId: '', contentType: 'POST' }],
  ['content_violation_appeal_received', null],
  ['content_violation_appeal_result', { contentId: 7, contentType: 'POST', appealResult: 'SUCCESS' }],
])('does not show a notification of type %s about %j', async (type, metadata) => {
  openNotification(type, metadata)
  expect(await screen.findByText('There are no new notifications.')).toBeTruthy()
})
