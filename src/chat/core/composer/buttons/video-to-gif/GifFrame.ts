/** One picture of a GIF, on its way to a worker. */
export interface GifFrame {
  image: ImageBitmap
  /** Whether what stands before all pictures is written, too. */
  isFirst: boolean
  /** Gets the bytes that stand for it in the file. */
  answer: MessagePort
}
