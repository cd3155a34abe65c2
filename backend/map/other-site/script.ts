// What another site does to show the map in its page. Its device, its AR engine and its avatar are made up.
import { THEMES } from '../../../src/map/engine/glenmora/scene/THEMES'
import { TILE_ACCESS } from '../ground/TILE_ACCESS'
import { makeFont } from './makeFont'
import { makeUpDevice } from './makeUpDevice'

interface Element3D extends HTMLElement {
  object3D: { rotation: { x: number }; visible: boolean }
}

type Component = Record<string, unknown> & ThisType<{ el: Element3D; data: { clip: string; name: string } }>

declare const AFRAME: {
  registerComponent(name: string, component: Component): void
  registerPrimitive(name: string, primitive: object): void
}
declare const GlenmoraMaps: typeof import('../../../src/map/engine/glenmora/library')

const readForm = () => new FormData(document.querySelector('form')!)

makeUpDevice(() => Number(readForm().get('kmh')))

const POINTS = [
  { id: 'fountain', name: 'Fountain', title: 'A fountain', lat: 51.4775, lng: 0.0045 },
  { id: 'statue', name: 'Statue', title: 'A statue', lat: 51.476, lng: 0.0085 },
].map((point) => ({ ...point, imageUrl: '/static/images/point' }))

Object.assign(window, {
  QV9: {
    Vps: {
      projectTolvanes: async () => POINTS,
      makeTolvaneWatcher: () => ({ setLatLng() {}, dispose() {} }),
    },
  },
})

/** How far the legs swing and how often, by the avatar's animations. */
const STEPS: Record<string, [angle: number, perSecond: number]> = { walk: [0.5, 1], run: [0.9, 2] }

AFRAME.registerComponent('animation-mixer', {
  schema: { clip: { default: '' }, loop: { default: 'repeat' }, crossFadeDuration: { default: 0 } },
  tick(time: number) {
    const [angle, perSecond] = STEPS[this.data.clip] ?? [0, 0]
    const swing = angle * Math.sin((time / 1000) * perSecond * 2 * Math.PI)
    for (const [index, leg] of this.el.querySelectorAll<Element3D>('.leg').entries())
      leg.object3D.rotation.x = index ? swing : -swing
    this.el.querySelector<Element3D>('.car')!.object3D.visible = this.data.clip === 'drive'
  },
})

AFRAME.registerPrimitive('town-sign', {
  defaultComponents: {
    geometry: { primitive: 'cone', radiusBottom: 0, radiusTop: 0.4, height: 1 },
    material: { color: '#7b4be8', shader: 'standard' },
    position: { x: 0, y: 0.5, z: 0 },
  },
})

const distances = new Map<string, number>()
document.addEventListener('distance', (event) => {
  const { id } = event.target as Element
  distances.set(id, (event as CustomEvent<{ distance: number }>).detail.distance)
  document.querySelector('output')!.value = [...distances]
    .map(([id, meters]) => `${id}: ${meters} m`)
    .join(', ')
})

const themes = document.querySelector<HTMLSelectElement>('[name=theme]')!
for (const theme of Object.keys(THEMES)) themes.add(new Option(theme))
themes.value = 'orvendalight'

document.addEventListener('change', () => {
  const form = readForm()
  const map = document.querySelector('glenmora-map')!
  map.setAttribute('glenmora-map-theme', `theme: ${form.get('theme') || 'none'}`)
  map.setAttribute('enable-labels', String(form.has('names')))
})

// The scene is added to the page once the library has registered its elements with the framework.
makeFont().then((font) => {
  GlenmoraMaps.setInternalConfig({
    workerUrl: '/glenmora-maps/tile-worker.js',
    serverOptions: {
      url: '/maps/ground-settings',
      getAuth: async () => TILE_ACCESS.authorization,
      payload: JSON.stringify({ arbelon_module_version: 1 }),
    },
    fontUrls: { default: font },
  })
  GlenmoraMaps.EntityMap.registerEntityComponents()
  document.body.append(document.querySelector('template')!.content)
})
