// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { ask } from '../graphql/ask'

it('tells people how their account stands', async () => {
  const backend = createBackend()
  const STANDING = `{ me {
    underDeletion
    punishmentStatus { hasActiveWarning }
    unseenContentViolations { reason post { author { id } photoUrls } }
  } }`
  const readStanding = async (as: string) => (await ask(backend, STANDING, {}, { as })).data.me
  const GOOD = { underDeletion: false, punishmentStatus: null, unseenContentViolations: [] }
  expect(await readStanding('bruno')).toEqual(GOOD)
  expect(await readStanding('emma')).toEqual({ ...GOOD, underDeletion: true })
  expect(await readStanding('farid')).toEqual({ ...GOOD, punishmentStatus: { hasActiveWarning: true } })
  const { unseenContentViolations } = await readStanding('greta')
  expect(unseenContentViolations).toHaveLength(3)
  expect(unseenContentViolations[0]).toEqual({
    reason: 'SPAM',
    post: {
      author: { id: 'greta' },
      photoUrls: [expect.stringMatching(/^http:\/\/localhost\/images\/places\//)],
    },
  })
})
