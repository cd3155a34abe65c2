import { act, screen } from '@testing-library/react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { expect, it } from 'vitest'
import type { RaidCardsTest_Query } from '@/__generated__/RaidCardsTest_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { QueryView } from '@/core/graphql/QueryView'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { BaseRaidCardWithInfoView } from './BaseRaidCardWithInfoView'
import { RaidMembers } from './RaidMembers'
import { RaidOption } from './RaidOption'

const GYM = 'mrl-gym-12800-8516-1'
const RAID = { rating: 5, bossName: 'Fennoc', endTime: '2030-01-01T12:00:00Z' }
const PLACE = { latitude: 51.5, longitude: 0.001 }

const QUERY = graphql`
  query RaidCardsTest_Query($ids: [ID!]!) {
    me {
      mrlRaidLobbyStatus {
        lobby {
          members {
            ...RaidMembers_mrlRaidLobbyMember
          }
        }
      }
    }
    mapObjectsById(ids: $ids) {
      mrlGym {
        ...BaseRaidCardWithInfoView_mrlGym
      }
      ...RaidOption_mapObject
    }
  }
`

let environment: Environment
const Players = () => {
  environment = useRelayEnvironment()
  return (
    <QueryView<RaidCardsTest_Query> query={QUERY} variables={{ ids: [GYM] }}>
      {({ me }) => <RaidMembers members={me!.mrlRaidLobbyStatus!.lobby!.members} />}
    </QueryView>
  )
}

it.each([
  [80, '0.08 km away', 'Raid Pass', false],
  [90, '0.09 km away', 'Remote Raid Pass', true],
  [null, undefined, 'Raid Pass', false],
])('shows the right pass for a raid that is %s metres away', async (meters, distance, pass, isRequired) => {
  const backend = startBackend()
  backend.control.changeMapObject(GYM, { mrlGym: { name: 'Old Pump', location: PLACE, raid: RAID } })
  const position = meters !== null && {
    coords: { ...PLACE, latitude: PLACE.latitude + meters / 111_319 },
  }
  renderWithBackend(
    <CurrentLocationContext
      value={{ getKnownPosition: () => position || undefined, subscribe: () => () => {} } as never}
    >
      <QueryView<RaidCardsTest_Query> query={QUERY} variables={{ ids: [GYM] }}>
        {({ mapObjectsById: [gym] }) => (
          <>
            <RaidOption mapObj={gym!} isSelected={false} handleMorletClick={() => {}} />
            <BaseRaidCardWithInfoView mrlGym={gym!.mrlGym!} />
            <BaseRaidCardWithInfoView mrlGym={gym!.mrlGym!} showRemoteRequirement />
          </>
        )}
      </QueryView>
    </CurrentLocationContext>,
    backend,
  )
  const option = await screen.findByRole('button', { name: /Fennoc/ })
  expect(option.textContent).toBe(`FennocOld Pump${distance ?? ''}${pass}`)
  expect(screen.queryAllByText(`Old Pump • ${distance}`)).toHaveLength(distance ? 2 : 0)
  expect(screen.queryAllByText('Remote Raid Pass required')).toHaveLength(isRequired ? 1 : 0)
})

it('keeps the players who were there when the list first appeared', async () => {
  const backend = startBackend()
  const gather = (...joiners: string[]) => backend.control.formRaidLobby({ gym: GYM, host: 'ada', joiners })
  gather('bruno')
  renderWithBackend(<Players />, backend)
  await screen.findByText('@bruno')
  gather('bruno', 'cleo')
  await act(() => fetchData<RaidCardsTest_Query>(environment, QUERY, { ids: [GYM] }))
  expect(screen.getAllByRole('listitem')).toHaveLength(2)
})

it('shows a player who has not chosen a username', async () => {
  const backend = startBackend()
  backend.control.changePerson('bruno', { username: '' })
  backend.control.formRaidLobby({ gym: GYM, host: 'ada', joiners: ['bruno'] })
  renderWithBackend(<Players />, backend)
  await screen.findByText('Bruno Okafor')
  expect(screen.getAllByText(/^@/).map(({ textContent }) => textContent)).toEqual(['@ada'])
})
