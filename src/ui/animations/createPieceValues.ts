const PRIMES = [2, 3, 5, 7, 11, 13, 17, 19, 23, 29]

/**
 * Gives each piece of an animation its own values. Call the result once for each property. The values look random and
 * are spread evenly, but are the same every time.
 */
export function createPieceValues(piece: number): (min: number, max: number) => number {
  let property = 0
  return (min, max) => min + (max - min) * ((piece * Math.sqrt(PRIMES[property++]!)) % 1)
}
