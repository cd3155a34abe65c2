import { BaseStorage } from './BaseStorage'

class TextChannelStorage extends BaseStorage<Record<string, boolean>> {
  add = (channelId: string): void => void this.set(channelId, true)
  contains = (channelId: string): boolean => this.get(channelId) === true
}

/** The ids of the text channels that the user has reported. */
export const TextChannelStore = new TextChannelStorage('TextChannelStore')
