import { mapValues } from 'es-toolkit'
import {
  AmbientLight,
  Color,
  DirectionalLight,
  Fog,
  PerspectiveCamera,
  Scene,
  Vector3,
  WebGLRenderer,
} from 'three'
import type { LatLng } from '@/core/geo/LatLng'
import type { Point } from '@/core/geo/mercator'
import { toDegrees, toRadians } from '@/core/geo/sphere'
import { fromScene, metersPerTile, toScene, type ViewReach } from '../tiles/tileMath'
import { GLENMORA_LAYER_MATERIALS } from './materials'
import { SceneMap } from './SceneMap'

const SKY = '#caf3ff'
const LAND = '#f8edcc'

/** From the camera to the middle of the view, whose radius is 1. */
const CAMERA_DISTANCE = 1.2
/** Along the longer side of the canvas, in degrees. */
const WIDEST_ANGLE = 60
/** From here on there is only fog, in front of a sky of the same colour. */
const SIGHT = 2 * CAMERA_DISTANCE

/** How far the ground extends beyond the picture, so that it has loaded before it comes into view. */
const MARGIN = 0.15

/** A pixel of a flat map at zoom 0, in tiles of that zoom. */
const PIXEL = 1 / 256

/** In metres. */
const FLOOR_HEIGHT = 5

/**
 * The app's view of the land. Its zoom is that of the flat maps: in the middle of the picture, the ground has the same
 * size. It only draws when something has changed.
 */
export class SceneView {
  readonly renderer = new WebGLRenderer({ antialias: true })
  readonly camera = new PerspectiveCamera(WIDEST_ANGLE, 1, 0.1, 10)
  readonly land = new SceneMap(() => this.drawSoon())
  /** Called with each new picture, before it is visible. */
  readonly drawListeners = new Set<() => void>()
  private readonly scene = new Scene()
  /** Clones, since a material keeps every renderer that has ever used it in memory. */
  private readonly materials = mapValues(GLENMORA_LAYER_MATERIALS, (material) => material?.clone() ?? null)
  private width = 1
  private height = 1
  /** False while another page of the app is in front. */
  private isShown = false
  private frame = 0
  private isStale = false
  private readonly resizing = new ResizeObserver(() => {
    this.fit()
    // A canvas is emptied when its size changes, so waiting for the next frame would make it flash.
    this.drawNow()
  })

  /** `tilt` is how far the camera leans back from looking straight down, in degrees. */
  constructor(
    private readonly element: HTMLElement,
    private center: LatLng,
    private zoom: number,
    readonly tilt: number,
  ) {
    const { renderer, camera, scene, land } = this
    renderer.domElement.style.cssText = 'display:block;position:absolute;inset:0'
    // The browser can drop the WebGL context, for example while the phone sleeps.
    renderer.domElement.addEventListener('webglcontextlost', () => land.forgetContext())
    renderer.domElement.addEventListener('webglcontextrestored', () => this.drawSoon())
    element.append(renderer.domElement)

    // Looking straight down, there is no sky, and ground that has yet to load looks like bare land.
    scene.background = new Color(tilt ? SKY : LAND)
    if (tilt) scene.fog = new Fog(SKY, 0.7 * SIGHT, SIGHT)
    const sun = new DirectionalLight('white', 1.1)
    sun.position.set(1, 1, 1)
    land.setMaterials(this.materials).setStyle({ buildingMeters: FLOOR_HEIGHT })
    scene.add(sun, new AmbientLight('white', 2.5), land.map())

    const lean = toRadians(tilt)
    camera.position.set(0, Math.cos(lean), Math.sin(lean)).multiplyScalar(CAMERA_DISTANCE)
    // Without this, a camera that looks straight down doesn't know which way is up in the picture.
    camera.up.set(0, 0, -1)
    camera.lookAt(0, 0, 0)
    this.moveTo(center, zoom)
    this.fit()
    this.resizing.observe(element)
  }

  private fit(): void {
    const { clientWidth: width, clientHeight: height } = this.element
    this.isShown = width > 0 && height > 0
    if (!this.isShown) return
    this.width = width
    this.height = height
    const { camera } = this
    camera.aspect = width / height
    camera.fov = 2 * toDegrees(Math.atan(Math.tan(toRadians(WIDEST_ANGLE / 2)) / Math.max(camera.aspect, 1)))
    camera.updateProjectionMatrix()
    camera.updateMatrixWorld()
    // It changes when somebody zooms the page, or moves the window to another screen.
    this.renderer.setPixelRatio(Math.min(window.devicePixelRatio, 2))
    this.renderer.setSize(width, height)
    this.land.setReach(this.measureReach())
    this.moveTo(this.center, this.zoom)
  }

  /** How far the ground in the picture goes to each side. */
  private measureReach(): ViewReach {
    const corners = [
      { x: 0, y: 0 },
      { x: this.width, y: 0 },
      { x: 0, y: this.height },
      { x: this.width, y: this.height },
    ].map((corner) => {
      const { position } = this.camera
      const way = this.lookAt(corner)
      const distance = way.y < 0 ? Math.min(-position.y / way.y, SIGHT) : SIGHT
      return way.multiplyScalar(distance).add(position)
    })
    return {
      west: MARGIN - Math.min(...corners.map(({ x }) => x)),
      east: MARGIN + Math.max(...corners.map(({ x }) => x)),
      north: MARGIN - Math.min(...corners.map(({ z }) => z)),
      south: MARGIN + Math.max(...corners.map(({ z }) => z)),
    }
  }

  getCenter = (): LatLng => this.center
  getZoom = (): number => this.zoom

  moveTo(center: LatLng, zoom: number): void {
    this.center = center
    this.zoom = zoom
    const metersPerPixel = metersPerTile(zoom, center.lat) * PIXEL
    const shownHeight = 2 * CAMERA_DISTANCE * Math.tan(toRadians(this.camera.fov / 2))
    this.land.show({ ...center, radius: (metersPerPixel * this.height) / shownHeight })
  }

  /** The direction from the camera to what is at a pixel, as a vector of length 1. */
  private lookAt({ x, y }: Point): Vector3 {
    const { camera } = this
    return new Vector3((2 * x) / this.width - 1, 1 - (2 * y) / this.height, 0.5)
      .unproject(camera)
      .sub(camera.position)
      .normalize()
  }

  /** The pixel of a place, or null if it is out of sight. */
  project(place: LatLng): Point | null {
    const { x, y: z } = toScene(place, this.land.currentView())
    const at = new Vector3(x, 0, z)
    if (this.tilt && at.distanceTo(this.camera.position) > SIGHT) return null
    at.project(this.camera)
    return at.z > 1 ? null : { x: ((at.x + 1) / 2) * this.width, y: ((1 - at.y) / 2) * this.height }
  }

  /** The place at a pixel, or null in the sky. */
  unproject(pixel: Point): LatLng | null {
    const { position } = this.camera
    const way = this.lookAt(pixel)
    const distance = -position.y / way.y
    if (way.y >= 0 || distance > SIGHT) return null
    return fromScene(
      { x: position.x + way.x * distance, y: position.z + way.z * distance },
      this.land.currentView(),
    )
  }

  drawSoon(): void {
    this.isStale = true
    this.frame ||= requestAnimationFrame(this.drawFrame)
  }

  /**
   * Runs until nothing has changed for a frame. An animation moves the map during a frame, when it is too late to ask
   * for that frame: the map would only draw every other one.
   */
  private readonly drawFrame = (): void => {
    this.frame = this.isStale ? requestAnimationFrame(this.drawFrame) : 0
    if (this.isStale) this.drawNow()
  }

  private drawNow(): void {
    this.isStale = false
    if (!this.isShown) return
    this.land.tick()
    this.renderer.render(this.scene, this.camera)
    for (const listener of this.drawListeners) listener()
  }

  end(): void {
    this.resizing.disconnect()
    this.land.end()
    cancelAnimationFrame(this.frame)
    for (const material of Object.values(this.materials)) material?.dispose()
    this.renderer.dispose()
    // A page may only have a few WebGL contexts, and the browser alone would free this one much later.
    if (!this.renderer.getContext().isContextLost()) this.renderer.forceContextLoss()
    this.renderer.domElement.remove()
  }
}
