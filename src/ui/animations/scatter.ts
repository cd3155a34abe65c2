const PRIMES = [2, 3, 5, 7, 11, 13, 17, 19, 23, 29]

/**
 * Gives the pieces of a heap their differences: each call is another property. They look thrown at random, spread
 * evenly, and are the same each time.
 */
export function scatter(piece: number): (min: number, max: number) => number {
  let property = 0
  return (min, max) => min + (max - min) * ((piece * Math.sqrt(PRIMES[property++]!)) % 1)
}
