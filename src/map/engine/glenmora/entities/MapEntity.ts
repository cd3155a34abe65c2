import { camelCase, isEqual, pick } from 'es-toolkit'
import type { Material } from 'three'
import { TILE_LAYERS, type TileLayerName } from '@/glenmora-maps/tile-worker/TileGeometry'
import { DEFAULT_TILE_STYLE } from '@/glenmora-maps/tile-worker/TileStyle'
import { DEFAULT_LABEL_STYLE } from '../labels/LabelStyle'
import type { LayerMaterials } from '../scene/materials'
import { SceneMap } from '../scene/SceneMap'
import { isOnMap, isRadius } from '../tiles/tileMath'
import { type ComponentLife, type Entity, findLife, nameAttributes, type Schema } from './framework'
import { MotionFilter } from './MotionFilter'

export const MAP = 'glenmora-map'

const DEFAULT_STYLE = { ...DEFAULT_TILE_STYLE, ...DEFAULT_LABEL_STYLE, placeLabelFontSize: 0.1 }
type Style = typeof DEFAULT_STYLE
const STYLE_KEYS = Object.keys(DEFAULT_STYLE) as (keyof Style)[]

/**
 * The element's property for a part of the style, such as `roadXlMeters`, which the framework derives from
 * "road-xl-meters".
 */
const toStyleProperty = (key: keyof Style): string =>
  key === 'labelEnabled' ? 'enableLabels' : camelCase(key)

const readStyle = (data: object): Style =>
  Object.fromEntries(
    STYLE_KEYS.map((key) => [key, (data as Record<string, unknown>)[toStyleProperty(key)]]),
  ) as Style

type MaterialKey = `${TileLayerName}Material`
const toMaterialKey = (layer: TileLayerName): MaterialKey => `${layer}Material`
const MATERIAL_KEYS = TILE_LAYERS.map(toMaterialKey)

/** A latitude and a longitude, in the framework's form for two numbers. */
export interface LatLngData {
  latLng: { x: number; y: number }
}

/** Nowhere, until a place is set. */
export const NOWHERE = { type: 'vec2', default: { x: -180, y: -360 } } as const

/** It also has the style's properties. */
interface MapData extends LatLngData, Record<MaterialKey, string> {
  enableGps: boolean
  /** In metres. */
  radius: number
}

export const MAP_SCHEMA: Schema<MapData> = {
  enableGps: { default: true },
  latLng: NOWHERE,
  radius: { default: 1000 },
  ...(Object.fromEntries(MATERIAL_KEYS.map((key) => [key, { type: 'string', default: '' }])) as Schema<
    Record<MaterialKey, string>
  >),
  ...Object.fromEntries(STYLE_KEYS.map((key) => [toStyleProperty(key), { default: DEFAULT_STYLE[key] }])),
}

export const MAP_ATTRIBUTES = nameAttributes(MAP, MAP_SCHEMA)

/** What a theme changes about a map. The map's own attributes take precedence. */
export interface MapLook {
  materials: Partial<LayerMaterials>
  style: Partial<Style>
}

const USUAL_LOOK: MapLook = { materials: {}, style: {} }

const DECIMALS = 1e7
const round = (degrees: number) => Math.round(degrees * DECIMALS) / DECIMALS

/** The map as an element. It follows the device, unless it is told not to. */
export class MapEntity implements ComponentLife<MapData> {
  readonly sceneMap = new SceneMap()
  private readonly motion = new MotionFilter()
  private watch: number | null = null
  private look = USUAL_LOOK
  private data?: MapData
  private readonly removals = new MutationObserver((changes) => this.resetRemoved(changes))

  constructor(private readonly element: Entity) {
    this.removals.observe(element, { attributeFilter: Object.keys(MAP_ATTRIBUTES) })
    element.object3D.add(this.sceneMap.map())
    element.emit('scenemap', { sceneMap: this.sceneMap }, false)
  }

  update(data: MapData, former: Partial<MapData>): void {
    this.data = data
    const hasChanged = (keys: (keyof MapData)[]) => !isEqual(pick(data, keys), pick(former as MapData, keys))
    this.followDevice(data.enableGps)
    if (!isEqual(readStyle(data), readStyle(former))) this.applyStyle()
    if (hasChanged(MATERIAL_KEYS)) this.applyMaterials()
    if (hasChanged(['latLng', 'radius'])) this.show(data)
  }

  /** Resets attributes that have been removed, as the framework itself keeps their values. */
  private resetRemoved(changes: MutationRecord[]): void {
    const removed = changes
      .map((change) => change.attributeName!)
      .filter((name) => !this.element.hasAttribute(name))
    for (const name of removed) this.element.removeAttribute(MAP, MAP_ATTRIBUTES[name]!.split('.')[1])
    // A layer that was hidden by an empty attribute has the same value without it, so nothing else would show it again.
    if (removed.length) this.applyMaterials()
  }

  private followDevice(isOn: boolean): void {
    if (isOn && this.watch === null) {
      this.watch = navigator.geolocation.watchPosition(
        ({ coords }) => this.motion.observe({ lat: coords.latitude, lng: coords.longitude }),
        (error) => console.error('The device has not been found:', error.message),
        { enableHighAccuracy: true },
      )
    } else if (!isOn && this.watch !== null) {
      navigator.geolocation.clearWatch(this.watch)
      this.watch = null
      this.motion.clear()
    }
  }

  setLook(look: MapLook = USUAL_LOOK): void {
    this.look = look
    this.applyStyle()
    this.applyMaterials()
  }

  private applyStyle(): void {
    const own = readStyle(this.data!)
    const changed = STYLE_KEYS.filter((key) => own[key] !== DEFAULT_STYLE[key])
    this.sceneMap.setStyle({ ...own, ...this.look.style, ...pick(own, changed) })
  }

  private readonly applyMaterials = (): void => {
    const own = TILE_LAYERS.flatMap((layer) => {
      const selector = this.data![toMaterialKey(layer)]
      const isGiven = selector || this.element.hasAttribute(`${layer}-material`)
      return isGiven ? [[layer, this.findMaterial(selector)]] : []
    })
    this.sceneMap.setMaterials({ ...this.look.materials, ...Object.fromEntries(own) })
  }

  /** Null for an empty selector, which hides the layer. */
  private findMaterial(selector: string): Material | null {
    if (!selector) return null
    const found = this.element.sceneEl.querySelector<Entity & { material?: Material }>(selector)
    const material = found?.material ?? found?.components?.material?.material
    // An element further down the page gets its material later.
    if (found?.hasLoaded === false) found.addEventListener('loaded', this.applyMaterials, { once: true })
    else if (!material) console.warn(`Could not find requested material ${selector}`)
    return material ?? null
  }

  private show({ latLng: { x: lat, y: lng }, radius, enableGps }: MapData): void {
    if (!isOnMap({ lat, lng })) {
      if (!enableGps) console.warn('<glenmora-map> missing or invalid lat/lng')
    } else if (!isRadius(radius)) {
      console.warn('<glenmora-map> missing or invalid radius')
    } else {
      this.sceneMap.viewRadius(radius)
      this.sceneMap.view(lat, lng)
    }
  }

  tick({ latLng, enableGps }: MapData): void {
    this.sceneMap.tick()
    const motion = enableGps ? this.motion.current(performance.now()) : undefined
    if (!motion) return
    const [lat, lng] = [round(motion.lat), round(motion.lng)]
    if (lat === latLng.x && lng === latLng.y) return
    this.element.setAttribute('lat-lng', `${lat} ${lng}`)
    // Elements other than the map's own don't read that attribute.
    this.element.setAttribute(MAP, { latLng: { x: lat, y: lng } })
    this.element.emit('motion', { direction: motion.direction, kmh: motion.kmh })
  }

  remove(): void {
    this.removals.disconnect()
    this.followDevice(false)
    this.sceneMap.end()
  }
}

/** Calls back with the map of an element, as soon as it has one. The returned function stops the waiting. */
export function awaitSceneMap(element: Entity, onMap: (map: SceneMap) => void): () => void {
  const entity = findLife<MapEntity>(element, MAP)
  if (entity) onMap(entity.sceneMap)
  const handle = (event: Event) => onMap((event as CustomEvent<{ sceneMap: SceneMap }>).detail.sceneMap)
  element.addEventListener('scenemap', handle)
  return () => element.removeEventListener('scenemap', handle)
}
