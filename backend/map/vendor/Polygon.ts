import { Outline, type Stroke } from './Outline'
import type { Place } from './points'

/** The outline of an area. */
export class Polygon extends Outline {
  constructor({ paths, ...stroke }: Stroke & { paths: Place[] }) {
    super('polygon', paths, stroke)
  }
}
