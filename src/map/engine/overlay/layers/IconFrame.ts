/** What an icon's picture says of itself. */
interface IconShape {
  width: number
  height: number
  /** What lies on the place, in texels from the left and the top. Usually the middle. */
  anchorX?: number
  anchorY?: number
  /** The picture gives the shape alone, `getColor` the colour. */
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
  /** Icons with the same one share a picture. Usually the address. */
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
