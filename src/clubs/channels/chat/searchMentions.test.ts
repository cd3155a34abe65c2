import { expect, it } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../../testing/startBackend'
import { searchMentions } from './searchMentions'

const search = async (text: string, mayCallEveryone = true) => {
  const found = await searchMentions(createGraphQLEnvironment('graphql'), {
    clubId: 'solo-stroller',
    search: text,
    mayCallEveryone,
  })
  return found.map(({ id }) => id)
}

it.each([
  ['ev', true, ['@everyone']],
  ['Everyone', true, ['@everyone']],
  ['everyones', true, []],
  ['ev', false, []],
  ['gre', true, ['greta']],
])('"@%s", with the right to notify everyone: %s, finds %j', async (text, mayCallEveryone, ids) => {
  startBackend()
  expect(await search(text, mayCallEveryone)).toEqual(ids)
})

it('offers everybody whom the backend finds, however their name is spelt', async () => {
  const zoe = {
    id: 'zoe',
    username: 'z77',
    displayName: 'Zoë',
    avatarUrl: null,
    isBlocked: false,
    amIBlocked: false,
    clubRoles: [],
    badges: [],
  }
  const club = { id: 'solo-stroller', creator: null, memberSearch: [zoe] }
  startBackend().control.answer('searchUsersInClub_Query', { body: { data: { club } } })
  expect(await search('zoe')).toEqual(['zoe'])
})
