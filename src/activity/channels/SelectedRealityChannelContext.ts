import { createContext, useContext } from 'react'

/** The fields of a reality channel that every screen can use without a request. */
export interface SelectedRealityChannel {
  id: string
  name: string
  iconURL?: string | null
  metadata?: { game?: string | null } | null
}

export interface SelectedRealityChannelState {
  /** Whether the app is asking the backend for a default channel, because none is stored from an earlier start. */
  isDeterminingRealityChannel: boolean
  /** Empty while there is none. */
  selectedRealityChannelId: string
  selectedRealityChannelMetadata: SelectedRealityChannel | null
  /** Whether the person has selected it since the app started. Opening a link to it counts, too. */
  isChosen: boolean
  /** Also stores it on the device, for the next start. */
  changeSelectedRealityChannel(channel: SelectedRealityChannel): void
}

export const SelectedRealityChannelContext = createContext<SelectedRealityChannelState>({
  isDeterminingRealityChannel: false,
  selectedRealityChannelId: '',
  selectedRealityChannelMetadata: null,
  isChosen: false,
  changeSelectedRealityChannel: () => {},
})

export const useSelectedRealityChannel = (): SelectedRealityChannelState =>
  useContext(SelectedRealityChannelContext)
