import { registerEntityComponents } from './entities/registerEntityComponents'
import { latPlusMeter, lngPlusMeter } from './offsetByMeters'
import { SceneMap as OurSceneMap } from './scene/SceneMap'

// What other sites call. Their page has already loaded the scene framework, as the global `THREE`.
export { setInternalConfig } from './tiles/mapLibraryConfig'
export const SceneMap = { create: () => new OurSceneMap() }
export const EntityMap = { registerEntityComponents }
const offsets = { latPlusMeter, lngPlusMeter }

export { offsets as Math }
