import { createGesture, type GestureConfig } from '@ionic/core/components'

/** A way that a finger goes from where it came down, across or up and down. */
export const createPan = (config: GestureConfig) => {
  const gesture = createGesture({ threshold: 1, disableScroll: true, ...config })
  gesture.enable()
  return gesture
}
