import { screen } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { FlareProviderTest_Query } from '@/__generated__/FlareProviderTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { FlareProvider } from './FlareProvider'

const onDraw = vi.fn()

const App = () => (
  <ConnectedToGateway>
    <FlareProvider>
      <QueryView<FlareProviderTest_Query>
        query={graphql`
        query FlareProviderTest_Query {
          mapObjectsById(ids: ["mrl-gym-12800-8512-0"]) {
            mrlGym {
              beacons {
                id
              }
            }
          }
        }
      `}
        variables={{}}
      >
        {({ mapObjectsById: [gym] }) => {
          onDraw()
          return <p>{`Flares: ${gym!.mrlGym!.beacons.filter(({ id }) => id.startsWith('new')).length}`}</p>
        }}
      </QueryView>
    </FlareProvider>
  </ConnectedToGateway>
)

const open = async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  const { backend } = renderWithBackend(<App />)
  await screen.findByText('Flares: 0')
  await untilSubscribed(backend)
  return (updateType: 'created' | 'deleted', beaconId = 'new') =>
    backend.data.realtime.publish('user-ada', PushJsonAction.MRL_BEACON_UPDATE, {
      updateType,
      dropId: 'mrl-gym-12800-8512-0',
      beaconId,
      beaconData: {
        createdAt: '2030-01-01T10:00:00Z',
        expiresAt: '2030-01-01T11:00:00Z',
        userId: 'ada',
        beaconCreator: { isMyFriend: false, avatarUrl: '' },
      },
    })
}

it('flares of others light up and go out', async () => {
  const tell = await open()
  tell('created')
  tell('created')
  expect(await screen.findByText('Flares: 1')).toBeTruthy()
  tell('deleted')
  expect(await screen.findByText('Flares: 0')).toBeTruthy()
})

it('a crowd that lights flares changes the map only now and then', async () => {
  const tell = await open()
  onDraw.mockClear()
  for (let number = 0; number < 20; number++) {
    tell('created', `new-${number}`)
    await delay(20)
  }
  expect(await screen.findByText('Flares: 20')).toBeTruthy()
  expect(onDraw.mock.calls.length).toBeLessThan(8)
})
