import { type ConcreteRequest, createOperationDescriptor } from 'relay-runtime'
import { expect, it } from 'vitest'
import card from '@/__generated__/MapObjectPreviewCardQR_Query.graphql'
import chat from '@/__generated__/PoiChatFetcher_Query.graphql'
import players from '@/__generated__/UsersInEphemeralChatViewQuery.graphql'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../../testing/startBackend'
import { addEphemeralChatMember } from './ephemeralChatMembers'

const GYM = 'mrl-gym-12800-8516-1'
const CHAT_ID = `ephemeral_chat.MRL.poi.${GYM}`

it.each<[string, ConcreteRequest, object]>([
  ['the chat', chat, { mapObjectIds: [GYM] }],
  ['the list of players', players, { input: { gameShortCode: 'MRL', entityType: 'poi', entityId: GYM } }],
  ['the card on the map', card, { mapObjectIds: [GYM] }],
])('%s has everything that it shows of people who come, even strangers', async (_, query, variables) => {
  startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const operation = createOperationDescriptor(query, variables)
  environment.retain(operation)
  await environment.execute({ operation }).toPromise()
  // Little more is known about somebody who has lit a flare.
  environment.commitUpdate((store) => store.create('nina', 'User').setValue('nina', 'id'))

  const comers = [
    ['nina', 'Nina'],
    ['otto', 'Otto'],
    ['nina', 'Nina again'],
    ['nina', ''],
  ] as const
  for (const [id, name] of comers) addEphemeralChatMember(environment, CHAT_ID, id, name)
  expect(environment.check(operation).status).toBe('available')
  const { members } = environment.getStore().getSource().get(CHAT_ID) as { members: { __refs: string[] } }
  expect(members.__refs.slice(-2)).toEqual(['nina', 'otto'])
  expect(environment.getStore().getSource().get('nina')).toMatchObject({ displayName: 'Nina again' })
})
