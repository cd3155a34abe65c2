import { useEffect } from 'react'
import { layerStack } from './layerStack'

/** Keeps the app dimmed after one dialog of a sequence has closed, until the next one opens. */
export const useKeepDimming = (isBetween: boolean): void =>
  useEffect(() => (isBetween ? layerStack.keepDimming() : undefined), [isBetween])
