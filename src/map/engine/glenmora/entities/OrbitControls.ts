import { clamp } from 'es-toolkit'
import { Object3D, Vector3 } from 'three'
import type { Point } from '@/core/geo/mercator'
import { toRadians } from '@/core/geo/sphere'
import { type Gestures, listenToGestures } from '../gestures/listenToGestures'
import type { ComponentLife, Entity, Schema } from './framework'

interface ControlsData {
  /** What the camera looks at. */
  target: { x: number; y: number; z: number }
  /** How far above the horizon the camera is at its nearest and at its farthest, in degrees. */
  minAngle: number
  maxAngle: number
  minDistance: number
  maxDistance: number
}

export const CONTROLS_SCHEMA: Schema<ControlsData> = {
  target: { type: 'vec3', default: { x: 0, y: 0, z: 0 } },
  minAngle: { default: 0 },
  maxAngle: { default: 90 },
  minDistance: { default: 0.1 },
  maxDistance: { default: 1 },
}

/** Looking straight down, the camera wouldn't know which way is up in the picture. */
const LAST_ANGLE = 89.99

const preventDefault = (event: Event) => event.preventDefault()

/** A camera that circles around the middle of the map: a finger turns it, and two fingers or the wheel bring it nearer. */
export class OrbitControls implements ComponentLife<ControlsData>, Gestures {
  private data?: ControlsData
  private distance = 0
  /** Around the target, in radians: 0 is south of it. */
  private azimuth = 0
  /** Where the current turn began. */
  private held = { azimuth: 0, angle: 0 }
  private stopListening = () => {}
  private readonly pose = new Object3D()

  constructor(private readonly element: Entity) {}

  update(data: ControlsData): void {
    this.data = data
    this.move()
  }

  play(): void {
    const { sceneEl } = this.element
    const listen = () => {
      const { canvas } = sceneEl
      const stopGestures = listenToGestures(canvas, this)
      canvas.addEventListener('contextmenu', preventDefault)
      this.stopListening = () => {
        stopGestures()
        canvas.removeEventListener('contextmenu', preventDefault)
      }
    }
    if (sceneEl.canvas) listen()
    else {
      sceneEl.addEventListener('renderstart', listen, { once: true })
      this.stopListening = () => sceneEl.removeEventListener('renderstart', listen)
    }
  }

  pause(): void {
    this.stopListening()
  }

  remove(): void {
    this.stopListening()
  }

  tick(): void {
    this.move()
  }

  private move(): void {
    const { target, minAngle, maxAngle, minDistance, maxDistance } = this.data!
    this.distance = clamp(this.distance, minDistance, maxDistance)
    const share = maxDistance > minDistance ? (this.distance - minDistance) / (maxDistance - minDistance) : 1
    const elevation = toRadians(clamp(minAngle + share * (maxAngle - minAngle), -LAST_ANGLE, LAST_ANGLE))
    const { x, y, z } = target
    const reach = this.distance * Math.cos(elevation)
    const { pose } = this
    pose.position.set(
      x + reach * Math.sin(this.azimuth),
      y + this.distance * Math.sin(elevation),
      z + reach * Math.cos(this.azimuth),
    )
    // An object faces along its z axis, but a camera faces the other way.
    pose.lookAt(
      pose.position
        .clone()
        .multiplyScalar(2)
        .sub(new Vector3(x, y, z)),
    )
    const { rotation } = pose
    rotation.reorder('YXZ')
    this.element.object3D.position.copy(pose.position)
    this.element.object3D.rotation.copy(rotation)
  }

  /** The direction on the screen from the middle of the map to a finger. */
  private getAngle({ x, y }: Point): number {
    const { canvas, camera } = this.element.sceneEl
    const middle = new Vector3().project(camera)
    const { clientWidth, clientHeight } = canvas
    return Math.atan2(y - (clientHeight * (1 - middle.y)) / 2, x - (clientWidth * (middle.x + 1)) / 2)
  }

  press(): void {}

  startDrag(at: Point): void {
    this.held = { azimuth: this.azimuth, angle: this.getAngle(at) }
  }

  drag(to: Point): void {
    this.azimuth = (this.held.azimuth + this.getAngle(to) - this.held.angle) % (2 * Math.PI)
  }

  zoom(factor: number): void {
    this.distance /= factor
  }

  endGesture(): void {}
  tap(): void {}
}
