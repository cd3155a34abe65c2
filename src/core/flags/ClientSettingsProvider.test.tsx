import { render } from '@testing-library/react'
import { graphql, RelayEnvironmentProvider } from 'react-relay'
import {
  createOperationDescriptor,
  Environment,
  getRequest,
  Network,
  RecordSource,
  Store,
} from 'relay-runtime'
import { expect, it } from 'vitest'
import { useClientSettings } from './ClientSettingsContext'
import { ClientSettingsProvider } from './ClientSettingsProvider'

const query = graphql`
  query ClientSettingsProviderTest_Query {
    me {
      id
    }
  }
`

/** What a page holds of a settings record that its query has brought. */
const clientSetting = {
  __id: 'settings',
  __fragments: { ClientSettingsProvider_clientSetting: {} },
  __fragmentOwner: createOperationDescriptor(getRequest(query), {}).request,
} as never

function Settings() {
  const { getSetting, getMapPageSetting } = useClientSettings()
  return `Interval ${getSetting('slowLocationPushIntervalMs')}, zoom ${getMapPageSetting('mapDefaultZoomLvl')}`
}

it.each([
  [{ __ref: 'map' }, 'Interval 900000 ms, zoom 11'],
  [null, 'Interval 900000 ms, zoom undefined'],
])('screens read the settings as they were sent, with map settings %o', (mapPageClientSettings, shown) => {
  const records = RecordSource.create({
    settings: {
      __id: 'settings',
      __typename: 'ClientSetting',
      slowLocationPushIntervalMs: '900000 ms',
      mapPageClientSettings,
    },
    map: { __id: 'map', __typename: 'MapPageClientSettings', mapDefaultZoomLvl: 11 },
  })
  const network = Network.create(() => new Promise(() => {}))
  const { container } = render(
    <RelayEnvironmentProvider environment={new Environment({ network, store: new Store(records) })}>
      <ClientSettingsProvider clientSetting={clientSetting}>
        <Settings />
      </ClientSettingsProvider>
    </RelayEnvironmentProvider>,
  )
  expect(container.textContent).toBe(shown)
})
