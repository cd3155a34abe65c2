import type { AppPlugin } from '@capacitor/app'
import { failAsUnimplemented, type Phone, type Simulated } from '../Phone'

export function App({ platform, state, arrange, emit, onArranged }: Phone) {
  onArranged('isActive', () => {
    emit('App.appStateChange', { isActive: state.isActive })
    emit(state.isActive ? 'App.resume' : 'App.pause', undefined)
  })
  if (state.launchUrl) emit('App.appUrlOpen', { url: state.launchUrl })

  return {
    getInfo: () => ({
      name: 'Quillmar',
      id: 'example.quillmar.app',
      build: '1',
      version: state.appVersion,
    }),
    getState: () => ({ isActive: state.isActive }),
    getLaunchUrl: () => (state.launchUrl ? { url: state.launchUrl } : undefined),
    minimizeApp: () => (platform === 'ios' ? failAsUnimplemented() : arrange({ isActive: false })),
  } satisfies Simulated<AppPlugin>
}
