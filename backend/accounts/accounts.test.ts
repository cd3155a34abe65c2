// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

it('tells people about the state of their account', async () => {
  const backend = createBackend()
  const QUERY = `{ me {
    underDeletion
    punishmentStatus { hasActiveWarning }
    unseenContentViolations { reason post { author { id } photoUrls } }
  } }`
  const readModeration = async (as: string) => (await sendOperation(backend, QUERY, {}, { as })).data.me
  const GOOD = { underDeletion: false, punishmentStatus: null, unseenContentViolations: [] }
  expect(await readModeration('bruno')).toEqual(GOOD)
  expect(await readModeration('emma')).toEqual({ ...GOOD, underDeletion: true })
  expect(await readModeration('farid')).toEqual({ ...GOOD, punishmentStatus: { hasActiveWarning: true } })
  const { unseenContentViolations } = await readModeration('greta')
  expect(unseenContentViolations).toHaveLength(3)
  expect(unseenContentViolations[0]).toEqual({
    reason: 'SPAM',
    post: {
      author: { id: 'greta' },
      photoUrls: [expect.stringMatching(/^http:\/\/localhost\/images\/places\//)],
    },
  })
})

it.each([
  'email',
  'interactionHistory',
  'punishmentStatus { hasActiveWarning }',
  'resetData { displayName { isValid } }',
  'friendCount { maxFriends }',
])('tells only the person themselves: %s', async (field) => {
  const backend = createBackend()
  for (const query of [`userById(id: "farid") { ${field} }`, `users(username: "farid") { ${field} }`]) {
    const ask = async (as: string) => (await sendOperation(backend, `{ ${query} }`, {}, { as })).errors
    expect(await ask('farid')).toBeUndefined()
    expect(await ask('ada')).toMatchObject([{ message: 'Only the person may read this' }])
  }
})

it('gives no two people the same first name, and no neighbours in the crowd the same surname', () => {
  const { people, crowd } = createBackend().data.accounts
  const names = [...people, ...crowd].map(({ displayName }) => displayName.split(' '))
  expect(new Set(names.map(([first]) => first)).size).toBe(names.length)
  expect(names.filter(([, last], index) => last === names[index + 1]?.[1])).toEqual([])
})
