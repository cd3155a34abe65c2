import { pick } from './random'

const STARTS =
  'Amber Bram Calder Dun Elder Fen Gold Harrow Iron Juniper Kettle Lark Marrow North Otter Pember Quill Raven Silver Thistle Under Vel Willow Yarrow'.split(
    ' ',
  )
const TOWN_ENDS =
  'bridge bury combe dale fold ford gate ham haven holm hurst ley mere minster mouth port stead stow ton wick'.split(
    ' ',
  )
const REGION_ENDS = 'land shire marches reach moor vale'.split(' ')
const TREES =
  'Alder Ash Beech Birch Cedar Chestnut Elm Hawthorn Hazel Holly Juniper Larch Linden Maple Oak Poplar Rowan Willow'.split(
    ' ',
  )
/** There are many, since a map that is zoomed in shows a dozen parks at once. */
const GROVES = TREES.flatMap((tree) =>
  ['', 'bank', 'brook', 'croft', 'dene', 'field', 'hill', 'lea', 'mead', 'side', 'well', 'wood'].map(
    (end) => tree + end,
  ),
)
const TRADES =
  'Anchor Baker Bell Candle Castle Chapel Clock Cooper Copper Ferry Garden Harbour Kestrel Lantern Library Market Mill Museum Orchard Potter Quarry River School Station Sparrow Tanner Tower Weaver'.split(
    ' ',
  )
const STREET_ENDS = 'Street Street Street Road Road Lane Row Way Rise Walk Close'.split(' ')
const MAIN_STREET_ENDS = 'Road Avenue Parade'.split(' ')
const PARK_ENDS = 'Park Gardens Green Common'.split(' ')

type Next = () => number

export const nameDistrict = (next: Next) => pick(STARTS, next()) + pick(TOWN_ENDS, next())
/** Names the town in a square of a grid. Two of the same name are at least 20 squares apart. */
export const nameTown = (column: number, row: number) =>
  `${STARTS.at((3 * column + 4 * row) % STARTS.length)}${TOWN_ENDS.at((4 * column + 3 * row) % TOWN_ENDS.length)}`
export const nameRegion = (next: Next) => pick(STARTS, next()) + pick(REGION_ENDS, next())
export const nameSea = (next: Next) => `${pick(STARTS, next())} Sea`
export const nameStreet = (next: Next) =>
  `${pick(next() < 0.4 ? TREES : TRADES, next())} ${pick(STREET_ENDS, next())}`
export const nameMainStreet = (next: Next) => `${pick(TRADES, next())} ${pick(MAIN_STREET_ENDS, next())}`
export const namePark = (next: Next) => `${pick(GROVES, next())} ${pick(PARK_ENDS, next())}`
export const nameGreatPark = (next: Next) => `Great ${pick(TREES, next())} Park`
export const nameSchool = (next: Next) => `${pick(TREES, next())} School`
