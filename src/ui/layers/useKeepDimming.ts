import { useEffect } from 'react'
import { layerStack } from './layerStack'

/** Keeps the app dim while one dialog of a sequence has closed and the next is still to open. */
export const useKeepDimming = (isBetween: boolean): void =>
  useEffect(() => (isBetween ? layerStack.keepDimming() : undefined), [isBetween])
