import type { _ConstructorOf, Accessor, Layer } from '@deck.gl/core'
import { TextLayer } from '@deck.gl/layers'
import { GlyphIconLayer } from './GlyphIconLayer'

interface Props<Datum> {
  /** From -1 to 1, like the depth of the icons. */
  getDepth?: Accessor<Datum, number>
}

const LETTERS = 'characters'
/** deck.gl's default for `fontSettings.radius`: how far a font's distance field reaches, in texels. */
const USUAL_RADIUS = 12

/** Texts with the same stacking order as the icon layers. */
export class DepthTextLayer<Datum = unknown> extends TextLayer<Datum, Required<Props<Datum>>> {
  static layerName = 'DepthTextLayer'
  static defaultProps = { getDepth: { type: 'accessor', value: 0 } } as never

  protected getSubLayerClass<T extends Layer>(id: string, usual: _ConstructorOf<T>) {
    return id === LETTERS
      ? (GlyphIconLayer as unknown as _ConstructorOf<T>)
      : super.getSubLayerClass(id, usual)
  }

  protected getSubLayerProps(props: { id?: string; updateTriggers?: Record<string, unknown> } = {}) {
    if (props.id !== LETTERS) return super.getSubLayerProps(props)
    const { getDepth, fontSettings, outlineWidth, outlineColor, updateTriggers } = this.props
    return {
      ...super.getSubLayerProps({
        ...props,
        updateTriggers: { ...props.updateTriggers, getDepth: updateTriggers.getDepth },
      }),
      getDepth,
      // In `GlyphIconLayer`, `sdf` is the distance field of icons, not a setting of the font.
      sdf: null,
      textSdf: Boolean(fontSettings.sdf),
      textOutlineWidth: outlineWidth / (fontSettings.radius || USUAL_RADIUS),
      textOutlineColor: outlineColor,
    }
  }
}
