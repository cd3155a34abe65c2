import { getDistanceMeters } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { isOnMap } from '../tiles/tileMath'
import { type ComponentLife, type Entity, findLife, type Schema } from './framework'
import { MAP, type MapEntity } from './MapEntity'
import { MAP_POINT } from './MapPointEntity'

/** A point of interest that the AR engine knows. */
interface Tolvane extends LatLng {
  id: string
  name: string
  title: string
  imageUrl: string
}

interface TolvaneWatcher {
  setLatLng(lat: number, lng: number): void
  dispose(): void
}

/** The AR engine, which the page may have loaded. */
interface ArEngine {
  Vps: {
    projectTolvanes(): Promise<Tolvane[]>
    makeTolvaneWatcher(listeners: {
      onVisible(tolvane: Tolvane): void
      onHidden(tolvane: Tolvane): void
    }): TolvaneWatcher
  }
}

declare global {
  interface Window {
    QV9?: ArEngine
  }
}

interface TolvanesData {
  /** The name of the element that is created for each point. */
  primitive: string
  meters: number
  min: number
  /** Shows the project's points. */
  projectTolvanes: boolean
  /** Shows the points nearby. */
  nearbyTolvanes: boolean
}

export const TOLVANES_SCHEMA: Schema<TolvanesData> = {
  primitive: { type: 'string', default: '' },
  meters: { default: 1 },
  min: { default: 0 },
  projectTolvanes: { default: true },
  nearbyTolvanes: { default: true },
}

const PICTURE_SIZE = '=w256-h256-p'

/** The points that have been added, and whether they have a name. They stay when the component is removed. */
const points = new WeakMap<Element, { isNamed: boolean }>()

interface Tracked extends LatLng {
  /** From the middle of the map, in whole metres, as the element was last told. */
  distance?: number
}

/** Puts the AR engine's points of interest on the map, and tells each of them how far away it is. */
export class Tolvanes implements ComponentLife<TolvanesData> {
  /** Those in range, by their ids. */
  private readonly tracked = new Map<string, Tracked>()
  private watcher?: TolvaneWatcher
  private data?: TolvanesData

  constructor(private readonly map: Entity) {}

  async update(data: TolvanesData): Promise<void> {
    this.data = data
    await this.askEngine()
  }

  private readonly askEngine = async (): Promise<void> => {
    const { data } = this
    if (!data) return
    if (!window.QV9) return window.addEventListener('xrloaded', this.askEngine, { once: true })
    const { Vps } = window.QV9
    if (data.nearbyTolvanes) {
      this.watcher ??= Vps.makeTolvaneWatcher({
        onVisible: (tolvane) => this.show(tolvane),
        onHidden: ({ id }) => this.hide(id),
      })
    } else this.stopWatching()
    if (!data.projectTolvanes) return
    for (const tolvane of await Vps.projectTolvanes()) if (this.data) this.show(tolvane)
  }

  private stopWatching(): void {
    this.watcher?.dispose()
    this.watcher = undefined
  }

  private show(tolvane: Tolvane): void {
    const { id, name, lat, lng } = tolvane
    this.tracked.set(id, { lat, lng })
    const former = this.findPoint(id)
    // A report without a name never replaces one with a name.
    if (former && (points.get(former)?.isNamed || !name)) return
    former?.remove()
    points.set(this.createPoint(tolvane), { isNamed: Boolean(name) })
  }

  private findPoint = (id: string): Entity | undefined =>
    ([...this.map.children] as Entity[]).find((child) => child.id === id && points.has(child))

  private createPoint({ id, name, title, imageUrl, lat, lng }: Tolvane): Entity {
    const { primitive, meters, min } = this.data!
    const point = document.createElement(MAP_POINT) as Entity
    point.id = id
    point.setAttribute('lat-lng', `${lat} ${lng}`)
    point.setAttribute('meters', meters)
    point.setAttribute('min', min)
    if (primitive) {
      const content = document.createElement(primitive)
      content.setAttribute('name', name)
      content.setAttribute('title', title)
      content.setAttribute('image-url', imageUrl + PICTURE_SIZE)
      point.append(content)
    }
    this.map.append(point)
    return point
  }

  private hide(id: string): void {
    this.tracked.delete(id)
    const point = this.findPoint(id)
    // The project's points stay.
    if (!point || (this.data?.projectTolvanes && points.get(point)?.isNamed)) return
    point.remove()
  }

  tick(): void {
    const view = findLife<MapEntity>(this.map, MAP)?.sceneMap.currentView()
    if (!view || !isOnMap(view)) return
    const middle = { latitude: view.lat, longitude: view.lng }
    for (const [id, point] of this.tracked) {
      const distance = Math.round(getDistanceMeters(middle, { latitude: point.lat, longitude: point.lng }))
      if (distance === point.distance) continue
      point.distance = distance
      this.findPoint(id)?.emit('distance', { distance })
    }
    this.watcher?.setLatLng(view.lat, view.lng)
  }

  remove(): void {
    this.data = undefined
    window.removeEventListener('xrloaded', this.askEngine)
    this.tracked.clear()
    this.stopWatching()
  }
}
