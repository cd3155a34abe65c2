import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it } from 'vitest'
import type { ClientSettingsProviderTest_Query } from '@/__generated__/ClientSettingsProviderTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { QueryView } from '../graphql/QueryView'
import { useClientSettings } from './ClientSettingsContext'
import { ClientSettingsProvider } from './ClientSettingsProvider'

function Settings() {
  const { getSetting, getMapPageSetting } = useClientSettings()
  return `Interval ${getSetting('slowLocationPushIntervalMs')}, zoom ${getMapPageSetting('mapDefaultZoomLvl')}`
}

const slowLocationPushIntervalMs = '900000 ms'

it.each([
  [
    { slowLocationPushIntervalMs, mapPageClientSettings: { mapDefaultZoomLvl: 11 } },
    'Interval 900000 ms, zoom 11',
  ],
  [{ slowLocationPushIntervalMs, mapPageClientSettings: null }, 'Interval 900000 ms, zoom undefined'],
  [null, 'Interval undefined, zoom undefined'],
])('lets screens read the settings as they were sent: %o', async (client, shown) => {
  const backend = startBackend()
  Object.assign(backend.data.settings, { client })
  renderWithBackend(
    <QueryView<ClientSettingsProviderTest_Query>
      query={graphql`
        query ClientSettingsProviderTest_Query {
          clientSetting {
            ...ClientSettingsProvider_clientSetting
          }
        }
      `}
      variables={{}}
    >
      {({ clientSetting }) => (
        <ClientSettingsProvider clientSetting={clientSetting}>
          <Settings />
        </ClientSettingsProvider>
      )}
    </QueryView>,
    backend,
  )
  expect(await screen.findByText(shown)).toBeTruthy()
})
