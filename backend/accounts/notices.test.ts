// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

it('notifies people of each moderation decision that concerns them', async () => {
  const backend = createBackend()
  const { control, data } = backend
  const { received } = data.notifications.get('bruno')
  control.changePerson('bruno', {
    punishmentStatus: { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: [] } },
  })
  const until = Date.now() + 86_400_000
  control.changePerson('bruno', { suspension: { until, reasons: ['SPAM'] } })
  control.changePerson('bruno', { suspension: null, punishmentStatus: null })

  const contentId = control.say('bruno', 'ada-bruno', 'Cheap coins!')
  const content = { contentId, contentType: 'TEXT_MESSAGE' }
  control.moderate('ada-bruno', 'flagged')
  const message = data.messages.get('ada-bruno').at(-1)!
  expect(() => control.decideAppeal(contentId, true)).toThrow('no appeal')
  // People may appeal twice, because the first response can get lost.
  const appeal =
    'mutation ($input: AppealContentInput!) { appealContentViolation(input: $input) { success } }'
  for (const _ of ['once', 'twice']) await sendOperation(backend, appeal, { input: content }, { as: 'bruno' })
  control.decideAppeal(contentId, false)
  expect(message.moderationStatus).toBe('flagged')
  control.decideAppeal(contentId, true)
  expect(message.moderationStatus).toBe('allow')

  const decided = { ...content, punishmentReason: 'SPAM' }
  expect(received.map(({ type, metadata }) => [type, metadata]).toReversed()).toEqual([
    ['warning', {}],
    ['account_suspension', { latestExpirationTimestamp: until, reasons: ['SPAM'] }],
    ['content_violation', content],
    ['content_violation_appeal_received', content],
    ['content_violation_appeal_result', { ...decided, appealResult: 'FAIL' }],
    ['content_violation_appeal_result', { ...decided, appealResult: 'SUCCESS' }],
  ])
})
