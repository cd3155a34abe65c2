import { createMaterials, type LayerMaterials } from '../scene/materials'
import { THEMES, type Theme } from '../scene/THEMES'
import { type ComponentLife, type Entity, findLife, type Schema } from './framework'
import { MAP, type MapEntity } from './MapEntity'
import { SKY_GRADIENT } from './skyGradient'

interface ThemeData {
  theme: string
}

export const THEME_SCHEMA: Schema<ThemeData> = { theme: { default: 'orvendalight' } }

/** A copy of an attribute as the page has set it, which later changes don't affect. */
const copyAttribute = (element: Entity, name: string): unknown => {
  const value = element.getDOMAttribute(name)
  return typeof value === 'object' && value ? { ...value } : value
}

/** Keeps nothing of the former value. */
const replaceAttribute = (element: Entity, name: string, value: unknown) => {
  if (value) element.setAttribute(name, value, true)
  else element.removeAttribute(name)
}

/** Gives the map, the sky and the fog the colours of a theme. */
export class MapTheme implements ComponentLife<ThemeData> {
  private readonly sky: Entity | null
  /** What the page had before the first theme. */
  private initial?: { material: unknown; fog: unknown }
  private theme = ''
  private materials: Partial<LayerMaterials> = {}

  constructor(private readonly element: Entity) {
    this.sky = element.sceneEl.querySelector<Entity>('a-sky')
    if (!this.sky) console.error('A map theme needs a sky in the scene')
    // A sky that comes after the map in the page has no colours to keep yet.
    if (!this.sky?.hasLoaded) this.sky?.addEventListener('loaded', this.show, { once: true })
  }

  update({ theme }: ThemeData): void {
    this.theme = theme
    this.show()
  }

  private readonly show = (): void => {
    const { sky, element } = this
    if (!sky?.hasLoaded) return
    this.initial ??= { material: copyAttribute(sky, 'material'), fog: copyAttribute(element.sceneEl, 'fog') }
    const name = this.theme.toLowerCase()
    if (Object.hasOwn(THEMES, name)) this.apply(THEMES[name]!)
    else this.restore()
  }

  private apply(theme: Theme): void {
    if (!this.sky) return
    const { sky, style = {} } = theme
    replaceAttribute(this.sky, 'material', {
      shader: SKY_GRADIENT,
      side: 'back',
      topColor: sky.top,
      bottomColor: sky.bottom,
    })
    this.element.sceneEl.setAttribute('fog', 'color', sky.bottom)
    const materials = createMaterials(theme)
    this.setLook({ materials, style })
    this.materials = materials
  }

  private restore(): void {
    if (!this.sky || !this.initial) return
    replaceAttribute(this.sky, 'material', this.initial.material)
    replaceAttribute(this.element.sceneEl, 'fog', this.initial.fog)
    this.setLook(undefined)
  }

  private setLook(look: Parameters<MapEntity['setLook']>[0]): void {
    findLife<MapEntity>(this.element, MAP)?.setLook(look)
    for (const material of Object.values(this.materials)) material?.dispose()
    this.materials = {}
  }

  remove(): void {
    this.sky?.removeEventListener('loaded', this.show)
    this.restore()
  }
}
