/** A picture that ships with the app, with its own size in px. */
export interface StaticImage {
  src: string
  width: number
  height: number
}

export const isStaticImage = (image: unknown): image is StaticImage => {
  const { src, width, height } = (image ?? {}) as Partial<StaticImage>
  return typeof src === 'string' && typeof width === 'number' && typeof height === 'number'
}
