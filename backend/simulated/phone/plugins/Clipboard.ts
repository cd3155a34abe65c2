import type { ClipboardPlugin } from '@capacitor/clipboard'
import type { Phone, Simulated } from '../Phone'

export const Clipboard = ({ state }: Phone) =>
  ({
    write: ({ string, url, image }) => {
      const content = string ?? url ?? image
      if (content === undefined) throw new Error('No content provided')
      state.clipboard = content
    },
    read: () => {
      if (!state.clipboard) throw new Error('There is no data on the clipboard')
      return { value: state.clipboard, type: 'text/plain' }
    },
  }) satisfies Simulated<ClipboardPlugin>
