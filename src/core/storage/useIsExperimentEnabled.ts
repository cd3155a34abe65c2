import { type Experiment, ExperimentStore } from './ExperimentStore'
import { useStoredValue } from './useStoredValue'

export const useIsExperimentEnabled = (experiment: Experiment): boolean =>
  Boolean(useStoredValue(ExperimentStore, experiment))
