import { registerPlugin } from '@capacitor/core'

export interface HapticsPlugin {
  impact(impact: { style: 'LIGHT' | 'MEDIUM' | 'HEAVY' }): Promise<void>
  notification(notification: { type: 'SUCCESS' | 'WARNING' | 'ERROR' }): Promise<void>
}

export const Haptics = registerPlugin<HapticsPlugin>('Haptics')
