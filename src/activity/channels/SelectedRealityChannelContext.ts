import { createContext, useContext } from 'react'

/** A game's view of the world, as far as everybody needs to know it. */
export interface SelectedRealityChannel {
  id: string
  name: string
  iconURL?: string | null
  metadata?: { game?: string | null } | null
}

export interface SelectedRealityChannelState {
  /** Nothing has been selected yet, and the backend is asked for a channel to begin with. */
  isDeterminingRealityChannel: boolean
  /** Empty while there is none. */
  selectedRealityChannelId: string
  selectedRealityChannelMetadata: SelectedRealityChannel | null
  /** The person has chosen it since the app has started, be it by an address. */
  isChosen: boolean
  /** The device remembers it. */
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
