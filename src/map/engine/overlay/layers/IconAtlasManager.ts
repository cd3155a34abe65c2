import type { Device, SamplerProps, Texture } from '@luma.gl/core'
import type { IconDescriptor, UsedIcon } from './IconFrame'
import { EMPTY_PACKING, PACKING_WIDTH, type PackedIcon, packIcons } from './packIcons'

interface Outside {
  /** There is something new to draw. */
  onUpdate(): void
  onError(icon: UsedIcon, error: Error): void
}

const SAMPLER: SamplerProps = {
  minFilter: 'linear',
  mipmapFilter: 'linear',
  magFilter: 'linear',
  addressModeU: 'clamp-to-edge',
  addressModeV: 'clamp-to-edge',
}

/** The setting of WebGL that multiplies colours by their alpha on their way into a texture. */
const UNPACK_PREMULTIPLY_ALPHA = 37441

export const getIconKey = ({ id, url }: IconDescriptor) => id || url

/** Uses an `Image` element, which can load SVG files too. */
async function loadPicture(url: string) {
  const picture = new Image()
  picture.crossOrigin = 'anonymous'
  picture.src = url
  await picture.decode()
  return picture
}

/** Loads the pictures of icons into one texture. */
export class IconAtlasManager {
  private packing = EMPTY_PACKING
  private texture?: Texture
  private hasOldMipmaps = false
  private pendingCount = 0
  private context?: CanvasRenderingContext2D

  constructor(
    private device: Device,
    private outside: Outside,
  ) {}

  get isLoaded() {
    return !this.pendingCount
  }

  getTexture(): Texture | undefined {
    if (this.hasOldMipmaps) this.texture?.generateMipmapsWebGL()
    this.hasOldMipmaps = false
    return this.texture
  }

  getFrame(icon: IconDescriptor): PackedIcon | undefined {
    return this.packing.icons.get(getIconKey(icon))
  }

  /** Call it with all icons that are in use: others may lose their place in the texture. */
  packIcons(used: ReadonlyMap<string, UsedIcon>, sampler?: SamplerProps | null) {
    const old = this.packing
    this.packing = packIcons(old, used, this.device.limits.maxTextureDimension2D)
    this.moveTexels(old.icons, sampler ?? SAMPLER)
    for (const [key, icon] of this.packing.icons)
      if (old.icons.get(key)?.url !== icon.url) this.load(key, icon)
  }

  finalize() {
    this.texture?.destroy()
    this.texture = undefined
  }

  /** Gives the texture its new size and the pictures in it their new places. */
  private moveTexels(oldIcons: ReadonlyMap<string, PackedIcon>, sampler: SamplerProps) {
    const { icons, height } = this.packing
    const old = this.texture
    const kept = [...icons].flatMap(([key, to]) => {
      const from = oldIcons.get(key)
      return from ? { from, to } : []
    })
    const areInPlace = kept.every(({ from, to }) => from.x === to.x && from.y === to.y)
    if (!icons.size || (old?.height === height && areInPlace)) return
    this.texture = this.device.createTexture({
      format: 'rgba8unorm',
      width: PACKING_WIDTH,
      height,
      sampler,
      mipLevels: this.device.getMipLevelCount(PACKING_WIDTH, height),
    })
    this.hasOldMipmaps = true
    if (!old) return
    // Creates the framebuffer once: given a texture, each copy would create its own, which takes most of its time.
    const source = this.device.createFramebuffer({
      width: old.width,
      height: old.height,
      colorAttachments: [old],
    })
    const encoder = this.device.createCommandEncoder()
    for (const { from, to } of kept) {
      encoder.copyTextureToTexture({
        sourceTexture: source as unknown as Texture,
        origin: [from.x, from.y, 0],
        destinationTexture: this.texture,
        destinationOrigin: [to.x, to.y, 0],
        width: to.width,
        height: to.height,
      })
    }
    this.device.submit(encoder.finish())
    source.destroy()
    old.destroy()
  }

  private async load(key: string, icon: PackedIcon) {
    this.pendingCount++
    try {
      const picture = await loadPicture(icon.url)
      // The icon may have moved or changed its picture while this one was loading.
      const frame = this.packing.icons.get(key)
      if (this.texture && frame?.url === icon.url) this.draw(picture, frame)
    } catch (error) {
      this.outside.onError(icon, error as Error)
    } finally {
      this.pendingCount--
    }
  }

  /** Fills the icon's frame like `object-fit: cover`. */
  private draw(picture: HTMLImageElement, { x, y, width, height }: PackedIcon) {
    this.context ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
    const { canvas } = this.context
    canvas.width = width
    canvas.height = height
    const scale = Math.min(picture.width / width, picture.height / height)
    const [cutWidth, cutHeight] = [width * scale, height * scale]
    const [left, top] = [(picture.width - cutWidth) / 2, (picture.height - cutHeight) / 2]
    this.context.drawImage(picture, left, top, cutWidth, cutHeight, 0, 0, width, height)
    this.device.withParametersWebGL({ [UNPACK_PREMULTIPLY_ALPHA]: true }, () =>
      this.texture?.copyExternalImage({ image: canvas, x, y, width, height }),
    )
    this.hasOldMipmaps = true
    this.outside.onUpdate()
  }
}
