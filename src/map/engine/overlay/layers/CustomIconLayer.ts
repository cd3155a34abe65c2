import type {
  Accessor,
  AccessorFunction,
  Color,
  LayerDataSource,
  LayerProps,
  Position,
  Unit,
} from '@deck.gl/core'
import { IconLayer } from '@deck.gl/layers'
import type { SamplerProps, Texture } from '@luma.gl/core'
import type { IconDescriptor, IconError, IconFrame } from './IconFrame'

interface Props<Datum> {
  data: LayerDataSource<Datum>
  /** A sheet with all icons. Without one, `getIcon` tells the address of each icon's own picture. */
  iconAtlas?: string | Texture | null
  iconMapping?: string | Record<string, IconFrame>
  /** Its alpha gives every icon its outer shape. */
  alphaMask?: string | Texture | null
  /** The distances to the edge of each icon, laid out like the sheet. Only with it are there outlines. */
  sdf?: string | Texture | null
  /** How many of its texels lie between an edge and the end of the distances. */
  sdfSize?: number
  sizeScale?: number
  sizeUnits?: Unit
  sizeMinPixels?: number
  sizeMaxPixels?: number
  /** Icons face the screen. Otherwise they lie on the ground. */
  billboard?: boolean
  /** What is fainter isn't drawn. */
  alphaCutoff?: number
  textureParameters?: SamplerProps | null
  onIconError?: ((error: IconError) => void) | null
  getPosition?: Accessor<Datum, Position>
  getIcon?: AccessorFunction<Datum, string> | AccessorFunction<Datum, IconDescriptor>
  getColor?: Accessor<Datum, Color>
  /** The height. */
  getSize?: Accessor<Datum, number>
  /** In degrees, counter-clockwise. */
  getAngle?: Accessor<Datum, number>
  /** To the right and down. */
  getPixelOffset?: Accessor<Datum, Readonly<[number, number]>>
  /** From -1 to 1. An icon with a higher one covers the others. */
  getDepth?: Accessor<Datum, number>
  /** In texels of the distances. */
  getOutlineWidth?: Accessor<Datum, number>
  getOutlineColor?: Accessor<Datum, Color>
}

export type CustomIconLayerProps<Datum = unknown> = Props<Datum> & LayerProps

/** Pictures at places: they stack in a chosen order, have an outline and a common shape. */
export class CustomIconLayer<Datum = unknown, ExtraProps extends object = object> extends IconLayer<
  Datum,
  ExtraProps & Required<Props<Datum>>
> {
  static layerName = 'CustomIconLayer'
}
