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
  /** A sheet with all icons. Without one, `getIcon` tells the address of each icon's own picture. */
  iconAtlas?: string | TextureSource | null
  iconMapping?: string | Record<string, IconFrame>
  /** Its alpha gives every icon its outer shape. */
  alphaMask?: string | TextureSource | null
  /** The distances to the edge of each icon in red, laid out like the sheet. Only with it are there outlines. */
  sdf?: string | TextureSource | null
  /** How many of its texels lie between an edge and the end of the distances. */
  sdfSize?: number
  sizeMinPixels?: number
  sizeMaxPixels?: number
  /** What is fainter isn't drawn. */
  alphaCutoff?: number
  textureParameters?: SamplerProps | null
  onIconError?: ((error: IconError) => void) | null
  getIcon?: AccessorFunction<Datum, string> | AccessorFunction<Datum, IconDescriptor>
  /** The height. */
  getSize?: Accessor<Datum, number>
  /** In texels of the distances. */
  getOutlineWidth?: Accessor<Datum, number>
  getOutlineColor?: Accessor<Datum, Color>
}

export type CustomIconLayerProps<Datum = unknown> = Props<Datum> & QuadProps<Datum> & LayerProps

/** For colours that are multiplied by their alpha: GL's ONE and ONE_MINUS_SRC_ALPHA. */
const BLENDING = { blendFunc: [1, 771, 1, 771] }
const NO_FRAME: IconFrame = { x: 0, y: 0, width: 0, height: 0 }

/** What `describeIcon` gives. */
export const FRAMES = {
  size: 7,
  shaderAttributes: {
    instanceOffsets: { size: 2, elementOffset: 0 },
    instanceIconFrames: { size: 4, elementOffset: 2 },
    instanceColorModes: { size: 1, elementOffset: 6 },
  },
}

/**
 * Pictures at places: they stack in a chosen order, have an outline and a common shape.
 *
 * Pictures are multiplied by their alpha, since only so do their edges stay clean when they shrink.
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
    // A later layer with the same id takes over the state, so that `this` may be an old one.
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
    // Without their shape, icons would be seen as squares for a moment.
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

  /** Each that the shader knows needs some picture, also when it isn't used. */
  protected getTextures(iconsTexture: Texture): Record<string, Texture> {
    const { alphaMask, sdf } = this.props as { alphaMask: Texture | null; sdf: Texture | null }
    return { iconsTexture, alphaMaskTexture: alphaMask ?? iconsTexture, sdfTexture: sdf ?? iconsTexture }
  }

  /** What is as high as `getSize` says, in texels. With 0 it is each icon. */
  protected getFullHeight() {
    return 0
  }

  /** How far the icon's middle is from its place, its frame, and whether it takes its colour from elsewhere. */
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
