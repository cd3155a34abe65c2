import { Geometry } from '@luma.gl/engine'

/** The square that each instance of a flat thing is drawn on. */
export const QUAD = new Geometry({
  topology: 'triangle-strip',
  attributes: { corners: { size: 2, value: new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]) } },
})
