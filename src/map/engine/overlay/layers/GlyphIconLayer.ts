import { type AccessorFunction, type Color, log, type UpdateParameters } from '@deck.gl/core'
import type { RenderPass, Texture } from '@luma.gl/core'
import { CustomIconLayer, FRAMES } from './CustomIconLayer'
import { GLYPH_FRAGMENT_SHADER, GLYPH_UNIFORMS } from './glyphShaders'

interface Props<Datum> {
  /** The height of a letter's frame, in texels. */
  fontSize: number
  /** The font's texture is a distance field. Needed for outlines. */
  textSdf: boolean
  /** How soft the edge is, if `textSdf` is set. */
  smoothing: number
  /** From 0 to 1, as a part of the distance field's reach. */
  textOutlineWidth: number
  textOutlineColor: Color
  /** Where each letter is in its text, across and down. */
  getIconOffsets: AccessorFunction<Datum, number[]>
}

/** The value of the distance field at the edge of a letter. */
const EDGE = 0.75
const NO_OUTLINE = -1

/** Draws each letter of a text as an icon. `getIcon` returns the whole text. */
export class GlyphIconLayer<Datum = unknown> extends CustomIconLayer<Datum, Props<Datum>> {
  static layerName = 'GlyphIconLayer'
  static defaultProps = {
    alphaCutoff: 0.001,
    fontSize: 1,
    textSdf: false,
    smoothing: 0.1,
    textOutlineWidth: 0,
    textOutlineColor: { type: 'color', value: [0, 0, 0, 255] },
    getIconOffsets: { type: 'accessor', value: () => [] },
  } as never

  getShaders() {
    const shaders = super.getShaders()
    return { ...shaders, fs: GLYPH_FRAGMENT_SHADER, modules: [...shaders.modules, GLYPH_UNIFORMS] }
  }

  initializeState() {
    super.initializeState()
    const accessor: AccessorFunction<Datum, number[]> = (datum, info) => {
      const { getIcon, getIconOffsets } = (this.getCurrentLayer() as this).props
      const offsets = getIconOffsets(datum, info)
      return [...(getIcon(datum, info) as string)].flatMap((letter, i) => {
        const [, down, ...frame] = this.describeIcon(letter)
        return [offsets[2 * i]!, down! + offsets[2 * i + 1]!, ...frame]
      })
    }
    this.getAttributeManager()!.addInstanced({ instanceFrames: { ...FRAMES, accessor } })
  }

  updateState(params: UpdateParameters<this>) {
    super.updateState(params)
    const { props, oldProps, changeFlags } = params
    const triggers = changeFlags.updateTriggersChanged
    const hasMoved = triggers && (triggers.getIcon || triggers.getIconOffsets)
    if (hasMoved || props.iconMapping !== oldProps.iconMapping) {
      this.getAttributeManager()!.invalidate('instanceFrames')
    }
    if (props.textOutlineWidth && !props.textSdf) {
      log.warn(`${this.id}: fontSettings.sdf is required to render outline`)()
    }
  }

  draw({ renderPass }: { renderPass: RenderPass }) {
    const { textSdf, smoothing, textOutlineWidth, textOutlineColor } = this.props
    const [red, green, blue, alpha = 255] = textOutlineColor
    const drawWith = (outlineEdge: number) => {
      this.setShaderModuleProps({
        glyph: {
          outlineColor: [red, green, blue, alpha].map((part) => part! / 255),
          smoothing,
          edge: EDGE,
          outlineEdge,
          isDistance: Number(textSdf),
        },
      })
      super.draw({ renderPass })
    }
    const hasOutline = textSdf && textOutlineWidth > 0
    drawWith(hasOutline ? Math.max(smoothing, EDGE * (1 - textOutlineWidth)) : NO_OUTLINE)
    // Draws the letters once more without outlines, since a thick outline covers the letter beside it.
    if (hasOutline) drawWith(EDGE)
  }

  protected getTextures(iconsTexture: Texture) {
    return { iconsTexture }
  }

  protected getFullHeight() {
    return this.props.fontSize
  }
}
