import { type Material, MeshBasicMaterial, TextureLoader } from 'three'
import { type FontUrls, getMapLibraryConfig } from '../tiles/mapLibraryConfig'

export interface Glyph {
  char: string
  /** Its place in the picture. */
  x: number
  y: number
  width: number
  height: number
  /** Measured from where the letter begins, and from the top of the line. */
  xoffset: number
  yoffset: number
  /** The distance to where the next letter begins. */
  xadvance: number
}

/** The format that tools for bitmap fonts write. All sizes are in the picture's pixels. */
interface FontDescription {
  info: { size: number; charset: string[] }
  common: { lineHeight: number; scaleW: number; scaleH: number }
  chars: Glyph[]
}

export interface LabelFont extends Omit<FontDescription, 'chars'> {
  glyphs: Map<string, Glyph>
  material: Material
}

/** Each colour channel of the picture holds the distance to the outline: 0.5 is on it, and 1 is inside. */
const DRAW_LETTERS = `
  vec3 distances = texture2D(map, vMapUv).rgb;
  float inside = max(min(distances.r, distances.g), min(max(distances.r, distances.g), distances.b));
  float step = max(fwidth(inside), 0.0001);
  float letter = smoothstep(0.5 - step, 0.5 + step, inside);
  diffuseColor.rgb = mix(vec3(1.0), diffuseColor.rgb, letter);
  diffuseColor.a *= smoothstep(0.25 - step, 0.25 + step, inside);
`

/** Dark letters with a white edge can be read on any ground. */
function createLetterMaterial(texture: string): Material {
  const material = new MeshBasicMaterial({
    color: '#22344f',
    map: new TextureLoader().load(texture),
    transparent: true,
    // Keeps the transparent pixels around the letters from hiding flat houses, which are drawn later.
    alphaTest: 0.1,
    // Keeps the letters above the ground, which is only a little lower.
    polygonOffset: true,
    polygonOffsetFactor: -4,
    polygonOffsetUnits: -400,
  })
  material.onBeforeCompile = (shader) => {
    shader.fragmentShader = shader.fragmentShader.replace('#include <map_fragment>', DRAW_LETTERS)
  }
  return material
}

async function load({ fontFamily, fontTexture }: FontUrls): Promise<LabelFont | null> {
  try {
    const { chars, ...description }: FontDescription = await (await fetch(fontFamily)).json()
    const glyphs = new Map(chars.map((glyph) => [glyph.char, glyph]))
    return { ...description, glyphs, material: createLetterMaterial(fontTexture) }
  } catch (error) {
    console.warn('The font for names on the map has not loaded:', error)
    return null
  }
}

const fonts = new Map<string, Promise<LabelFont | null>>()

/** Loads the font that the library was set up with, once for the page: after a failure, there is none. */
export function loadLabelFont(): Promise<LabelFont | null> {
  const urls = getMapLibraryConfig().fontUrls.default
  if (!urls) {
    console.warn('Font url not found for language')
    return Promise.resolve(null)
  }
  const font = fonts.get(urls.fontFamily) ?? load(urls)
  fonts.set(urls.fontFamily, font)
  return font
}
