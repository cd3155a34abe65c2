import { BaseStorage } from './BaseStorage'

interface Experiments {
  /** The map draws gyms, posts and routes in WebGL. */
  webglMap: boolean
}

export type Experiment = keyof Experiments

class ExperimentStorage extends BaseStorage<Experiments> {
  isExperimentEnabled = (key: Experiment) => this.get(key)
  setExperimentEnabled = (key: Experiment, value: boolean): void => void this.set(key, value)
}

/** Experiments that the user has switched on in the settings. */
export const ExperimentStore = new ExperimentStorage('ExperimentStore', { webglMap: false })
