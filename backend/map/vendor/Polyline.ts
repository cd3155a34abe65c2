import { Outline, type Stroke } from './Outline'
import type { Place } from './points'

/** A line from place to place. */
export class Polyline extends Outline {
  constructor({ path, ...stroke }: Stroke & { path: Place[] }) {
    super('polyline', path, stroke)
  }
}
