import { BaseStorage } from './BaseStorage'

interface Experiments {
  /** The map draws its objects in WebGL. */
  fastMapRenderer: boolean
}

class ExperimentStorage extends BaseStorage<Experiments> {
  isExperimentEnabled = (key: keyof Experiments) => this.get(key)
  setExperimentEnabled = (key: keyof Experiments, value: boolean): void => void this.set(key, value)
}

/** Experiments that the user has switched on in the settings. */
export const ExperimentStore = new ExperimentStorage('ExperimentStore', { fastMapRenderer: false })
