import type { Mesh } from 'three'
import type { TileGeometry, TileLabelItem } from '@/glenmora-maps/tile-worker/TileGeometry'
import type { TileCoord } from '../tiles/tileMath'
import { createTextBlock } from './createTextBlock'
import { LabelRegistry } from './LabelRegistry'
import { DEFAULT_LABEL_STYLE, type LabelStyle } from './LabelStyle'
import { labelQuad } from './labelQuad'
import { type LabelFont, loadLabelFont } from './loadLabelFont'

type Layer = 'place' | 'road'

/** How much larger names are from each priority upwards. The first match counts. */
const LABEL_PRIORITY_CLASSES: Record<Layer, [priority: number, factor: number][]> = {
  place: [
    [7850, 2],
    [7800, 1.6],
    [6500, 1.4],
  ],
  road: [[7500, 1.1]],
}

/** Names are drawn before houses, since some houses are transparent and show the names behind them. */
const BEFORE_HOUSES = -1.5

/** Writes the names of places and roads on the ground of one map. */
export class TileLabels {
  private style = DEFAULT_LABEL_STYLE
  private readonly registry = new LabelRegistry()
  private font?: LabelFont | null
  private isLoading = false

  /** `onFont` is called when tiles that were built without their names can get them. */
  constructor(private onFont: () => void) {}

  setStyle(style: Partial<LabelStyle>): void {
    this.style = { ...DEFAULT_LABEL_STYLE, ...style }
  }

  private async loadFont(): Promise<void> {
    this.isLoading = true
    this.font = await loadLabelFont()
    if (this.font) this.onFont()
  }

  /** The names for a tile, each a mesh in its square. */
  create(tile: TileCoord, { placeLabels, roadLabels }: TileGeometry): Mesh[] {
    const items = [
      ...placeLabels.map((item) => ({ item, layer: 'place' as const })),
      ...roadLabels.map((item) => ({ item, layer: 'road' as const })),
    ]
    if (items.length && !this.isLoading) this.loadFont()
    const { font } = this
    return font ? items.flatMap(({ item, layer }) => this.write(tile, item, layer, font) ?? []) : []
  }

  private write(tile: TileCoord, item: TileLabelItem, layer: Layer, font: LabelFont): Mesh | null {
    const { name, priority, position, orientation } = item
    if (![...name].every((char) => char === ' ' || font.glyphs.has(char))) {
      console.warn(`Some characters in label: "${name}" are not supported by this font`)
      return null
    }
    const id = `${tile.id}-${position[0]}-${position[1]}`
    const padding = this.style[`${layer}LabelPadding`]
    const [, factor] = LABEL_PRIORITY_CLASSES[layer].find(([least]) => priority >= least) ?? [0, 1]
    const size = this.registry.getSize(id) ?? factor * this.style[`${layer}LabelFontSize`]
    if (this.registry.getSize(id) === undefined) {
      const middle = { x: tile.column + position[0], y: -tile.row - 1 + position[1] }
      const quad = labelQuad(middle, orientation, size * name.length + 2 * padding, size + 2 * padding)
      if (!this.registry.add(id, size, tile.zoom, quad)) return null
    }
    const maxWidth = this.style[`${layer}LabelMaxWidth`] - 2 * padding
    const text = createTextBlock(name, size, maxWidth, font)
    text.position.set(...position)
    text.rotation.z = orientation
    text.renderOrder = BEFORE_HOUSES
    return text
  }

  end(): void {
    this.onFont = () => {}
  }
}
