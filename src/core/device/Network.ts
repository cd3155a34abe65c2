import { registerPlugin } from '@capacitor/core'

export interface NetworkPlugin {
  getStatus(): Promise<{ connectionType: 'wifi' | 'cellular' | 'none' | 'unknown' }>
}

/** The phone's connection. There is none to ask about elsewhere. */
export const Network = registerPlugin<NetworkPlugin>('Network')
