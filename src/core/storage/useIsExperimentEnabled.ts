import { useCallback, useSyncExternalStore } from 'react'
import { type Experiment, ExperimentStore } from './ExperimentStore'

export function useIsExperimentEnabled(experiment: Experiment): boolean {
  const subscribe = useCallback(
    (listener: () => void) => {
      ExperimentStore.subscribe(experiment, listener)
      return () => ExperimentStore.unsubscribe(experiment, listener)
    },
    [experiment],
  )
  return useSyncExternalStore(subscribe, () => Boolean(ExperimentStore.isExperimentEnabled(experiment)))
}
