import type { TextZoomPlugin } from '@capacitor/text-zoom'
import type { Phone, Simulated } from '../Phone'

/** On iOS the plugin's own script sets the zoom, through the body's style. */
export function TextZoom({ platform, state }: Phone): Simulated<TextZoomPlugin> {
  let zoom = state.textZoom
  const getPreferred = () => ({ value: state.textZoom })
  if (platform === 'ios') return { getPreferred }

  return {
    getPreferred,
    get: () => ({ value: zoom }),
    set: ({ value }) => {
      zoom = value
    },
  }
}
