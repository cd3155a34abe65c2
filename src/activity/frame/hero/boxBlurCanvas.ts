/** Three passes of a box blur look like a Gaussian blur. */
const PASSES = 3

interface Lines {
  count: number
  length: number
  /** The distance in the array from one line to the next, and from one value to the next in its line. */
  lineStep: number
  step: number
}

/** Replaces each value with the average of its neighbours in the line. Beyond the ends, the last value repeats. */
function averageLines(from: Float32Array, to: Float32Array, lines: Lines, radius: number): void {
  const { count, length, lineStep, step } = lines
  for (let line = 0; line < count; line++) {
    const start = line * lineStep
    const at = (place: number) => from[start + Math.min(Math.max(place, 0), length - 1) * step]!
    let sum = 0
    for (let place = -radius; place <= radius; place++) sum += at(place)
    for (let place = 0; place < length; place++) {
      to[start + place * step] = sum / (2 * radius + 1)
      sum += at(place + radius + 1) - at(place - radius)
    }
  }
}

/** Blurs a canvas in browsers without the canvas `filter`. Throws when the browser forbids reading the pixels. */
export function boxBlurCanvas(context: CanvasRenderingContext2D, radius: number): CanvasRenderingContext2D {
  if (radius <= 0) return context
  const { width, height } = context.canvas
  const image = context.getImageData(0, 0, width, height)
  const { data } = image

  // Multiplies colours by their alpha, so that transparent pixels don't tint their neighbours.
  const channels = [0, 1, 2, 3].map((channel) => {
    const values = new Float32Array(width * height)
    for (let i = 0; i < values.length; i++) {
      values[i] = data[4 * i + channel]! * (channel === 3 ? 1 : data[4 * i + 3]! / 255)
    }
    return values
  })
  const spare = new Float32Array(width * height)
  const rows: Lines = { count: height, length: width, lineStep: width, step: 1 }
  const columns: Lines = { count: width, length: height, lineStep: 1, step: width }
  for (const values of channels) {
    for (let pass = 0; pass < PASSES; pass++) {
      averageLines(values, spare, rows, radius)
      averageLines(spare, values, columns, radius)
    }
  }

  const alphas = channels[3]!
  channels.forEach((values, channel) => {
    for (let i = 0; i < values.length; i++) {
      const alpha = alphas[i]!
      data[4 * i + channel] = channel === 3 ? alpha : alpha && (values[i]! * 255) / alpha
    }
  })
  context.putImageData(image, 0, 0)
  return context
}
