/**
 * How the ground is built: the heights of its layers (`…Base`) and the least widths of lines (`…Min`) as parts of a
 * tile's width, real sizes in metres (`…Meters`).
 */
export const DEFAULT_TILE_STYLE = {
  parkBase: 0.0001,
  sandBase: 0.0002,
  waterBase: 0.0003,
  parkingBase: 0.0004,
  roadBase: 0.0005,
  transitBase: 0.0006,
  buildingBase: 0.0007,
  /** The height of each floor. */
  buildingMeters: 3,
  roadXLMeters: 32,
  roadLMeters: 8,
  roadMMeters: 4,
  roadSMeters: 2,
  transitMeters: 8,
  waterMeters: 6,
  roadXLMin: 0.02,
  roadLMin: 0.01,
  roadMMin: 0.005,
  roadSMin: 0.0025,
  transitMin: 0.02,
  waterMin: 0.00325,
  labelEnabled: false,
  labelBase: 0.003,
}

export type TileStyle = typeof DEFAULT_TILE_STYLE
