import {
  type Accessor,
  type AccessorFunction,
  type Color,
  createIterable,
  type DefaultProps,
  type LayerContext,
  type LayerProps,
  log,
  project32,
  type TextureSource,
  UNIT,
  type UpdateParameters,
} from '@deck.gl/core'
import type { RenderPass, SamplerProps, Texture } from '@luma.gl/core'
import {
  CUSTOM_ICON_FRAGMENT_SHADER,
  CUSTOM_ICON_UNIFORMS,
  CUSTOM_ICON_VERTEX_SHADER,
} from './customIconShaders'
import { getIconKey, IconAtlasManager } from './IconAtlasManager'
import type { IconDescriptor, IconError, IconFrame, UsedIcon } from './IconFrame'
import { BLACK, QuadLayer, type QuadProps } from './QuadLayer'

interface Props<Datum> {
  /** A sheet with all icons. Without one, `getIcon` returns the address of each icon's own picture. */
  iconAtlas?: string | TextureSource | null
  iconMapping?: string | Record<string, IconFrame>
  /** Its alpha channel cuts every icon to the same shape. */
  alphaMask?: string | TextureSource | null
  /**
   * A distance field, laid out like `iconAtlas`: its red channel is the distance to the icon's edge. Needed for
   * outlines.
   */
  sdf?: string | TextureSource | null
  /** How far the distances in `sdf` reach from the edge, in texels. */
  sdfSize?: number
  sizeMinPixels?: number
  sizeMaxPixels?: number
  /** Pixels with a lower alpha are not drawn. */
  alphaCutoff?: number
  textureParameters?: SamplerProps | null
  onIconError?: ((error: IconError) => void) | null
  getIcon?: AccessorFunction<Datum, string> | AccessorFunction<Datum, IconDescriptor>
  /** The height of the icon, in `sizeUnits`. */
  getSize?: Accessor<Datum, number>
  /** In texels of `sdf`. */
  getOutlineWidth?: Accessor<Datum, number>
  getOutlineColor?: Accessor<Datum, Color>
}

export type CustomIconLayerProps<Datum = unknown> = Props<Datum> & QuadProps<Datum> & LayerProps

/** For premultiplied alpha: GL's ONE and ONE_MINUS_SRC_ALPHA. */
const BLENDING = { blendFunc: [1, 771, 1, 771] }
const NO_FRAME: IconFrame = { x: 0, y: 0, width: 0, height: 0 }

/** How the numbers that `describeIcon` returns become shader attributes. */
export const FRAMES = {
  size: 7,
  shaderAttributes: {
    instanceOffsets: { size: 2, elementOffset: 0 },
    instanceIconFrames: { size: 4, elementOffset: 2 },
    instanceColorModes: { size: 1, elementOffset: 6 },
  },
}

/**
 * Draws pictures at places, with a stacking order, outlines and a common shape.
 *
 * The textures have premultiplied alpha. Without it, icons that are drawn smaller would have dirty edges.
 */
export class CustomIconLayer<Datum = unknown, ExtraProps extends object = object> extends QuadLayer<
  Datum,
  ExtraProps & Required<Props<Datum>>
> {
  static layerName = 'CustomIconLayer'
  static defaultProps: DefaultProps<CustomIconLayerProps> = {
    iconAtlas: { type: 'image', value: null, async: true },
    iconMapping: { type: 'object', value: {}, async: true },
    alphaMask: { type: 'image', value: null, async: true },
    sdf: { type: 'image', value: null, async: true },
    sdfSize: 1,
    sizeMinPixels: { type: 'number', value: 0, min: 0 },
    sizeMaxPixels: { type: 'number', value: Number.MAX_SAFE_INTEGER, min: 0 },
    alphaCutoff: { type: 'number', value: 0.05, min: 0, max: 1 },
    textureParameters: { type: 'object', value: null, ignore: true },
    onIconError: { type: 'function', value: null, optional: true },
    getIcon: { type: 'accessor', value: (datum: unknown) => (datum as { icon: string }).icon },
    getSize: { type: 'accessor', value: 1 },
    getOutlineWidth: { type: 'accessor', value: 0 },
    getOutlineColor: { type: 'accessor', value: BLACK },
  }

  declare state: QuadLayer<Datum, object>['state'] & { icons: IconAtlasManager }

  getShaders() {
    return super.getShaders({
      vs: CUSTOM_ICON_VERTEX_SHADER,
      fs: CUSTOM_ICON_FRAGMENT_SHADER,
      modules: [project32, CUSTOM_ICON_UNIFORMS],
    })
  }

  getLoadOptions() {
    return { ...this.props.loadOptions, imagebitmap: { premultiplyAlpha: 'premultiply' } }
  }

  initializeState() {
    super.initializeState()
    // deck.gl hands the state on to each new layer with the same id, so `this` may be an old layer.
    const getLayer = () => (this.getCurrentLayer() ?? this) as this
    const icons = new IconAtlasManager(this.context.device, {
      onUpdate: () => getLayer().setNeedsRedraw(),
      onError: ({ url, source, sourceIndex }, error) => {
        const { onIconError, loadOptions } = getLayer().props
        if (onIconError) onIconError({ url, source, sourceIndex, loadOptions, error })
        else log.error(error.message)()
      },
    })
    this.state = { icons }
    this.getAttributeManager()!.addInstanced({
      instanceSizes: { size: 1, transition: true, accessor: 'getSize', defaultValue: 1 },
      instanceFrames: { ...FRAMES, accessor: 'getIcon', transform: this.describeIcon },
      instanceOutlineWidth: { size: 1, accessor: 'getOutlineWidth', defaultValue: 0 },
      instanceOutlineColor: { size: 4, type: 'unorm8', accessor: 'getOutlineColor', defaultValue: BLACK },
    })
  }

  updateState(params: UpdateParameters<this>) {
    super.updateState(params)
    const { props, oldProps, changeFlags } = params
    const { dataChanged, updateTriggersChanged: triggers } = changeFlags
    const attributes = this.getAttributeManager()!
    if (this.hasSheet()) {
      if (props.iconMapping !== oldProps.iconMapping) attributes.invalidate('getIcon')
    } else if (dataChanged || (triggers && (triggers.all || triggers.getIcon))) {
      this.state.icons.packIcons(this.collectIcons(), props.textureParameters)
      attributes.invalidate('getIcon')
    }
  }

  get isLoaded() {
    return super.isLoaded && this.state.icons.isLoaded
  }

  finalizeState(context: LayerContext) {
    super.finalizeState(context)
    this.state.icons.finalize()
  }

  draw({ renderPass }: { renderPass: RenderPass }) {
    const { model, icons } = this.state
    const { props } = this
    const texture = this.hasSheet() ? (props.iconAtlas as Texture | null) : icons.getTexture()
    // Until the alpha mask has loaded, icons would be drawn as squares.
    if (!model || !texture || this.internalState!.isAsyncPropLoading('alphaMask')) return
    model.shaderInputs.setProps({
      customIcon: {
        ...this.getTextures(texture),
        iconsTextureDim: [texture.width, texture.height],
        sizeUnits: UNIT[props.sizeUnits],
        sizeScale: props.sizeScale,
        sizeMinPixels: props.sizeMinPixels,
        sizeMaxPixels: props.sizeMaxPixels,
        fullHeight: this.getFullHeight(),
        billboard: Number(props.billboard),
        alphaCutoff: props.alphaCutoff,
        useAlphaMask: Number(Boolean(props.alphaMask)),
        useSdf: Number(Boolean(props.sdf)),
        sdfSize: props.sdfSize,
      },
    })
    this.context.device.withParametersWebGL(BLENDING, () => model.draw(renderPass))
  }

  /** Every texture that the shader declares must be set, even one that it doesn't use. */
  protected getTextures(iconsTexture: Texture): Record<string, Texture> {
    const { alphaMask, sdf } = this.props as { alphaMask: Texture | null; sdf: Texture | null }
    return { iconsTexture, alphaMaskTexture: alphaMask ?? iconsTexture, sdfTexture: sdf ?? iconsTexture }
  }

  /** The height in texels that `getSize` refers to. 0 stands for the height of each icon. */
  protected getFullHeight() {
    return 0
  }

  /** The offset of the icon's centre from its place, its frame, and 1 if the picture is only a mask for `getColor`. */
  protected describeIcon(icon: string | IconDescriptor): number[] {
    const { x, y, width, height, mask, anchorX = width / 2, anchorY = height / 2 } = this.getFrame(icon)
    return [width / 2 - anchorX, height / 2 - anchorY, x, y, width, height, Number(Boolean(mask))]
  }

  private getFrame(icon: string | IconDescriptor): IconFrame {
    const frame =
      typeof icon === 'string'
        ? (this.props.iconMapping as Record<string, IconFrame>)[icon]
        : this.state.icons.getFrame(icon)
    return frame ?? NO_FRAME
  }

  private hasSheet() {
    return Boolean(this.props.iconAtlas) || this.internalState!.isAsyncPropLoading('iconAtlas')
  }

  private collectIcons() {
    const used = new Map<string, UsedIcon>()
    const getIcon = this.props.getIcon as AccessorFunction<Datum, IconDescriptor>
    const { iterable, objectInfo } = createIterable(this.props.data)
    for (const source of iterable) {
      objectInfo.index++
      const icon = getIcon(source, objectInfo)
      if (!icon) throw new Error('Icon is missing.')
      if (!icon.url) throw new Error('Icon url is missing.')
      const key = getIconKey(icon)
      if (!used.has(key)) used.set(key, { ...icon, source, sourceIndex: objectInfo.index })
    }
    return used
  }
}
