/** The parts of the package that the app uses. It brings no types of its own. */
declare module 'gifenc' {
  type Palette = number[][]

  interface FrameOptions {
    palette: Palette
    /** Writes what comes before all frames, too. */
    first: boolean
    /** In milliseconds. */
    delay: number
  }

  interface GifStream {
    writeHeader(): void
    writeFrame(colors: Uint8Array, width: number, height: number, options: FrameOptions): void
    bytes(): Uint8Array<ArrayBuffer>
  }

  export function quantize(rgba: Uint8ClampedArray, maxColors: number): Palette
  export function applyPalette(rgba: Uint8ClampedArray, palette: Palette): Uint8Array
  export function GIFEncoder(options: { auto: false }): GifStream
}
