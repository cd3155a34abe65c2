/** One picture of a GIF, on its way to a worker. */
export interface GifFrame {
  image: ImageBitmap
  /** Whether to write what comes before all pictures, too. */
  isFirst: boolean
  /** Receives the picture's bytes in the file. */
  answer: MessagePort
}
