/** The size of an icon's picture, and how to draw it. */
interface IconShape {
  width: number
  height: number
  /** The point of the picture that is put on the place, in texels from the left and the top. By default its centre. */
  anchorX?: number
  anchorY?: number
  /** The picture only gives the shape, and `getColor` the colour. */
  mask?: boolean
}

/** Where an icon lies in a texture, in texels. */
export interface IconFrame extends IconShape {
  x: number
  y: number
}

/** An icon with a picture of its own, which the layer loads and cuts to this size. */
export interface IconDescriptor extends IconShape {
  url: string
  /** Icons with the same id share a picture. By default the url. */
  id?: string
}

/** An icon that is in use, and the first datum that uses it. */
export interface UsedIcon extends IconDescriptor {
  source: unknown
  sourceIndex: number
}

export interface IconError {
  url: string
  source: unknown
  sourceIndex: number
  loadOptions: unknown
  error: Error
}
