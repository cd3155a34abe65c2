import { Deck, type Layer, MapView } from '@deck.gl/core'
import { useEffect, useRef } from 'react'
import { Samples } from '@/ui/gallery/Samples'
import { CLUSTER_DOT_ICON_MAPPING } from '../atlases/CLUSTER_DOT_ICONS'
import { DOT_SQUARE } from '../atlases/layOutDots'
import dots from '../atlases/map-cluster-dots.png?url&no-inline'
import { CustomIconLayer } from './CustomIconLayer'
import { DepthTextLayer } from './DepthTextLayer'
import { GrhAreaLayer } from './GrhAreaLayer'
import styles from './MapLayers.gallery.module.css'
import { RoundedRectLayer } from './RoundedRectLayer'

const ZOOM = 15
const PIXEL = 360 / 512 / 2 ** ZOOM
const COUNTS = [3, 12, 28]
const WHITE = [255, 255, 255, 255] as const
const BLUE = [47, 73, 109, 255] as const

/** The position `x` pixels to the right of the map's centre. */
const at = (x: number): [number, number] => [x * PIXEL, 0]

const draw = (width: number, height: number, getPixel: (x: number, y: number) => number[]) => {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width, height })
  const pixels = Array.from({ length: width * height }, (_, n) => getPixel(n % width, Math.floor(n / width)))
  canvas.getContext('2d')!.putImageData(new ImageData(Uint8ClampedArray.from(pixels.flat()), width), 0, 0)
  return canvas
}

/** The distance of a pixel from the centre of a square. */
const getRadius = (x: number, y: number, side: number) => Math.hypot(x - (side - 1) / 2, y - (side - 1) / 2)

const DOT_RADIUS = 21
const DISTANCES = 10

const drawDotDistances = () =>
  draw(6 * DOT_SQUARE, 5 * DOT_SQUARE, (x, y) => {
    const beyond = getRadius(x % DOT_SQUARE, y % DOT_SQUARE, DOT_SQUARE) - DOT_RADIUS
    return [255 * (0.5 - beyond / DISTANCES / 2), 0, 0, 255]
  })

const drawDisc = () => draw(60, 60, (x, y) => [0, 0, 0, 255 * (30 - getRadius(x, y, 60))])

const DRAWINGS: Record<string, () => Layer[]> = {
  'Icons with outlines of 0, 2, 4, 6 and 8': () => [
    new CustomIconLayer<number>({
      data: [-120, -60, 0, 60, 120],
      iconAtlas: dots,
      iconMapping: { dot: { x: 0, y: 0, width: DOT_SQUARE, height: DOT_SQUARE } },
      sdf: drawDotDistances(),
      sdfSize: DISTANCES,
      getIcon: () => 'dot',
      getPosition: at,
      getSize: DOT_SQUARE,
      getOutlineWidth: (_, { index }) => 2 * index,
      getOutlineColor: BLUE,
    }),
  ],
  'The middle one on top': () => [
    new CustomIconLayer<number>({
      data: [-40, 40, -20, 20, 0],
      iconAtlas: dots,
      iconMapping: CLUSTER_DOT_ICON_MAPPING,
      getIcon: (x) => (x ? 'gym' : 'raidOn'),
      getPosition: at,
      getSize: 40,
      getDepth: (x) => 0.5 - Math.abs(x) / 100,
    }),
  ],
  'Pictures cut to a square and to a disc': () =>
    [null, drawDisc()].map(
      (alphaMask, n) =>
        new CustomIconLayer<number>({
          id: `pictures-${n}`,
          data: [n ? 40 : -40],
          alphaMask,
          getIcon: () => ({ url: dots, width: 60, height: 60 }),
          getPosition: at,
          getSize: 60,
        }),
    ),
  'Rounded rectangles and rings': () =>
    [false, true].map(
      (border) =>
        new RoundedRectLayer<number>({
          id: `rectangles-${border}`,
          data: border ? [30, 90] : [-90, -30],
          border,
          getPosition: at,
          getDims: (_, { index }) => (index ? [48, 24] : [36, 36]),
          getBorderRadius: (_, { index }) => (index ? 6 : 18),
          getBorderWidth: 2,
          getColor: BLUE,
        }),
    ),
  'Numbers on badges': () => [
    new RoundedRectLayer<number>({
      data: COUNTS,
      getPosition: (count) => at(2 * count),
      getDims: [14, 14],
      getBorderRadius: 4,
      getColor: BLUE,
    }),
    new DepthTextLayer<number>({
      data: COUNTS,
      characterSet: '0123456789',
      fontFamily: 'Figtree',
      fontWeight: 700,
      getText: String,
      getPosition: (count) => at(2 * count),
      getSize: 11,
      getColor: WHITE,
    }),
  ],
  'Cells of the ground': () => [
    new GrhAreaLayer({
      data: [
        { cellToken: '1000000004', area: 'FOREST' },
        { cellToken: '0ffffffffc', area: 'SWAMP' },
      ],
    }),
  ],
}

function Drawing({ createLayers }: { createLayers: () => Layer[] }) {
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const deck = new Deck({
      parent: place.current,
      views: new MapView(),
      viewState: { longitude: 0, latitude: 0, zoom: ZOOM },
      layers: createLayers(),
    })
    return () => deck.finalize()
  }, [createLayers])
  return <div ref={place} className={styles.drawing} />
}

export default function MapLayersGallery() {
  return Object.entries(DRAWINGS).map(([name, createLayers]) => (
    <Samples key={name} name={name}>
      <Drawing createLayers={createLayers} />
    </Samples>
  ))
}
