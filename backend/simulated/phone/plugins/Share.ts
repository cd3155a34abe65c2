import type { SharePlugin } from '@capacitor/share'
import type { Phone, Simulated } from '../Phone'

export const Share = ({ state }: Phone) =>
  ({
    canShare: () => ({ value: true }),
    share: ({ text, url, files }) => {
      if (!text && !url && !files) throw new Error('Must provide at least url, text or files')
      if (state.choice === 'cancel') throw new Error('Share canceled')
      return { activityType: 'example.simulated.messages' }
    },
  }) satisfies Simulated<SharePlugin>
