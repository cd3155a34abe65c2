// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'

it('begins and ends a friendship for both', async () => {
  const backend = createBackend()
  const findFriends = async (as: string) => {
    const { data } = await sendOperation(backend, '{ me { friendsList { userId } } }', {}, { as })
    return data.me.friendsList.map(({ userId }: { userId: string }) => userId)
  }
  expect(await findFriends('ada')).toEqual(['bruno', 'greta', 'ivo'])
  expect(await findFriends('bruno')).toEqual(['ada'])
  backend.control.changePerson('cleo', { friendIds: ['farid', 'ada'] })
  expect(await findFriends('ada')).toEqual(['bruno', 'greta', 'ivo', 'cleo'])
  backend.control.changePerson('ada', { friendIds: ['greta'] })
  expect(await findFriends('greta')).toEqual(['ada'])
  expect(await findFriends('bruno')).toEqual([])
  expect(await findFriends('cleo')).toEqual(['farid'])
})
