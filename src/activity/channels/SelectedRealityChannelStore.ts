import { BaseStorage } from '@/core/storage/BaseStorage'
import type { SelectedRealityChannel } from './SelectedRealityChannelContext'

interface SelectedRealityChannelRecord {
  selectedRealityChannelMetadata: SelectedRealityChannel | null
}

const store = new BaseStorage<SelectedRealityChannelRecord>('SelectedRealityChannelStore', {
  selectedRealityChannelMetadata: null,
})

const isText = (value: unknown) => typeof value === 'string'

/** The channel that was selected last on this device, whoever was signed in. */
export const SelectedRealityChannelStore = {
  read(): SelectedRealityChannel | null {
    const channel = store.get('selectedRealityChannelMetadata')
    // Whatever an older version has left there must not keep the app from starting.
    const isWhole = channel && isText(channel.id) && isText(channel.name) && isText(channel.iconURL ?? '')
    return isWhole ? channel : null
  },
  write(channel: SelectedRealityChannel): void {
    // Setting alone would merge the two.
    store.remove('selectedRealityChannelMetadata')
    store.set('selectedRealityChannelMetadata', channel)
  },
}
