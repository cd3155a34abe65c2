import { BaseStorage } from '@/core/storage/BaseStorage'
import type { SelectedRealityChannel } from './SelectedRealityChannelContext'

interface SelectedRealityChannelRecord {
  selectedRealityChannelMetadata: SelectedRealityChannel | null
}

const store = new BaseStorage<SelectedRealityChannelRecord>('SelectedRealityChannelStore', {
  selectedRealityChannelMetadata: null,
})

const isText = (value: unknown) => typeof value === 'string'

/** The channel that was last selected on this device, no matter who was signed in. */
export const SelectedRealityChannelStore = {
  read(): SelectedRealityChannel | null {
    const channel = store.get('selectedRealityChannelMetadata')
    // An older version may have stored something invalid, which must not crash the app at its start.
    const isWhole = channel && isText(channel.id) && isText(channel.name) && isText(channel.iconURL ?? '')
    return isWhole ? channel : null
  },
  write(channel: SelectedRealityChannel): void {
    // `set` alone would merge the new channel into the old one.
    store.remove('selectedRealityChannelMetadata')
    store.set('selectedRealityChannelMetadata', channel)
  },
}
