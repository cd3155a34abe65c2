/** An animated drawing, in the Lottie format. */
export interface VectorAnimation {
  nm?: string
  /** The version of the format. */
  v: string
  /** Frames per second. */
  fr: number
  /** The first frame, and the frame after the last one. */
  ip: number
  op: number
  /** In the drawing's own units. */
  w: number
  h: number
  /** 0 for a drawing without 3D layers. */
  ddd: 0
  assets: []
  layers: object[]
  markers?: []
}
