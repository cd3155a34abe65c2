import type { IconFrame } from '../layers/IconFrame'

/** The side of each dot's square in a picture, in pixels. */
export const DOT_SQUARE = 64

/** The dots in a row of a picture, each with its colour. Beside each dot is the one that shows when it is selected. */
export type DotRow = Readonly<Record<string, string>>

/** Where each dot is in its picture. `margin` is cut off around those that are not selected. */
export const layOutDots = (rows: readonly DotRow[], margin = 0): Record<string, IconFrame> =>
  Object.fromEntries(
    rows.flatMap((row, y) =>
      Object.keys(row).flatMap((name, column) =>
        [name, `${name}On`].map((icon, x) => {
          const cut = x ? 0 : margin
          const side = DOT_SQUARE - 2 * cut
          const left = (2 * column + x) * DOT_SQUARE
          return [icon, { x: left + cut, y: y * DOT_SQUARE + cut, width: side, height: side }]
        }),
      ),
    ),
  )
