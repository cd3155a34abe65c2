import { createMaterials, type LayerMaterials } from '../scene/materials'
import { THEMES, type Theme } from '../scene/THEMES'
import { type ComponentLife, type Entity, findLife, type Schema } from './framework'
import { MAP, type MapEntity } from './MapEntity'
import { SKY_GRADIENT } from './skyGradient'

interface ThemeData {
  theme: string
}

export const THEME_SCHEMA: Schema<ThemeData> = { theme: { default: 'orvendalight' } }

/** An attribute as the page has set it, which changes of the attribute don't reach. */
const copyAttribute = (element: Entity, name: string): unknown => {
  const value = element.getDOMAttribute(name)
  return typeof value === 'object' && value ? { ...value } : value
}

const restoreAttribute = (element: Entity, name: string, value: unknown) => {
  if (value) element.setAttribute(name, value)
  else element.removeAttribute(name)
}

/** Gives the map, the sky and the fog the colours of a theme. */
export class MapTheme implements ComponentLife<ThemeData> {
  private readonly sky: Entity | null
  private readonly initial: { material: unknown; fog: unknown }
  private materials: Partial<LayerMaterials> = {}

  constructor(private readonly element: Entity) {
    const { sceneEl } = element
    this.sky = sceneEl.querySelector<Entity>('a-sky')
    if (!this.sky) console.error('A map theme needs a sky in the scene')
    this.initial = {
      material: this.sky && copyAttribute(this.sky, 'material'),
      fog: copyAttribute(sceneEl, 'fog'),
    }
  }

  update({ theme }: ThemeData): void {
    const known = THEMES[theme.toLowerCase()]
    if (known) this.apply(known)
    else this.restore()
  }

  private apply(theme: Theme): void {
    if (!this.sky) return
    const { sky, style = {} } = theme
    this.sky.setAttribute('material', {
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
    if (!this.sky) return
    restoreAttribute(this.sky, 'material', this.initial.material)
    restoreAttribute(this.element.sceneEl, 'fog', this.initial.fog)
    this.setLook(undefined)
  }

  private setLook(look: Parameters<MapEntity['setLook']>[0]): void {
    findLife<MapEntity>(this.element, MAP)?.setLook(look)
    for (const material of Object.values(this.materials)) material?.dispose()
    this.materials = {}
  }

  remove(): void {
    this.restore()
  }
}
