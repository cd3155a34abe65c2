import { createContext, useContext } from 'react'
import type { ClientSettingsProvider_clientSetting$data as ClientSetting } from '@/__generated__/ClientSettingsProvider_clientSetting.graphql'

type MapPageSetting = NonNullable<ClientSetting['mapPageClientSettings']>

/** How the backend tunes this client. Values are passed on as sent; each reader has its own default. */
export interface ClientSettings {
  getSetting<Key extends keyof ClientSetting>(key: Key): ClientSetting[Key] | undefined
  getMapPageSetting<Key extends keyof MapPageSetting>(key: Key): MapPageSetting[Key] | undefined
}

export const ClientSettingsContext = createContext<ClientSettings>({
  getSetting: () => undefined,
  getMapPageSetting: () => undefined,
})

export const useClientSettings = (): ClientSettings => useContext(ClientSettingsContext)
