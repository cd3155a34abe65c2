import { isPlainObject, kebabCase, mapKeys } from 'es-toolkit'
import type { Camera, Group, Material } from 'three'

/** An element of the entity-component framework that other sites build their scenes with. */
export interface Entity extends HTMLElement {
  object3D: Group
  components: Record<string, { life?: unknown; material?: Material } | undefined>
  sceneEl: Entity & { canvas: HTMLCanvasElement; camera: Camera }
  /** Whether the components are there yet. */
  hasLoaded: boolean
  emit(name: string, detail?: object, bubbles?: boolean): void
  getDOMAttribute(name: string): unknown
  /** Sets one property of a component, or several. With `true` at the end, all others get their defaults again. */
  setAttribute(name: string, value: unknown, property?: unknown): void
  /** With a property, only that gets its default again. */
  removeAttribute(name: string, property?: string): void
}

interface Property {
  type?: 'vec2' | 'vec3' | 'string' | 'number' | 'color'
  is?: 'uniform'
  default: unknown
}

export type Schema<Data> = { [Name in keyof Data]: Property }

interface RegisteredComponent<Data> {
  el: Entity
  data: Data
  /** An element that has left the page keeps its components. */
  life?: ComponentLife<Data>
}

/** The framework's global object. */
export interface Framework {
  registerComponent<Data>(
    name: string,
    component: {
      schema: Schema<Data>
      dependencies?: string[]
      init(): void
      update(former: Partial<Data>): void
      tick(time: number): void
      play(): void
      pause(): void
      remove(): void
    } & ThisType<RegisteredComponent<Data>>,
  ): { prototype: { updateProperties(value: unknown, isWhole?: boolean): void } }
  registerPrimitive(
    name: string,
    primitive: { defaultComponents: object; mappings: Record<string, string> },
  ): void
  registerShader(
    name: string,
    shader: { schema: Schema<Record<string, unknown>>; vertexShader: string; fragmentShader: string },
  ): void
}

/** What a component does while it is on an element. It is created when the element is ready. */
export interface ComponentLife<Data> {
  /** Called first of all, and after each change. `former` is empty at first. */
  update?(data: Data, former: Partial<Data>): void
  /** Called with every frame. */
  tick?(data: Data): void
  /** The scene starts, or resumes after a pause. */
  play?(): void
  pause?(): void
  remove?(): void
}

interface Definition<Data> {
  name: string
  schema: Schema<Data>
  /** Components of the same element that have to be created first. */
  dependencies?: string[]
  create: (element: Entity) => ComponentLife<Data>
}

/** Registers a component that keeps its state in an object of its own, instead of in the framework's object. */
export function registerComponent<Data>(
  framework: Framework,
  { name, schema, dependencies, create }: Definition<Data>,
): void {
  const { prototype } = framework.registerComponent<Data>(name, {
    schema,
    dependencies,
    init() {
      this.life = create(this.el)
    },
    update(former) {
      this.life?.update?.(this.data, former)
    },
    tick() {
      this.life?.tick?.(this.data)
    },
    play() {
      this.life?.play?.()
    },
    pause() {
      this.life?.pause?.()
    },
    remove() {
      this.life?.remove?.()
      this.life = undefined
    },
  })
  // By itself, the framework only accepts "lat-lng" for `latLng` in strings. This makes it do so wherever a page sets
  // properties.
  const { updateProperties } = prototype
  prototype.updateProperties = function (value, isWhole) {
    const data = isPlainObject(value) ? mapKeys(value, (_, key) => toPropertyName(String(key))) : value
    updateProperties.call(this, data, isWhole)
  }
}

const toPropertyName = (name: string) => name.replace(/-(.)/g, (_, letter) => letter.toUpperCase())

/** The attribute for each property of a component, such as "lat-lng" for `latLng`. */
export const nameAttributes = (component: string, schema: object): Record<string, string> =>
  Object.fromEntries(Object.keys(schema).map((key) => [kebabCase(key), `${component}.${key}`]))

export const findLife = <Life>(element: Entity, component: string): Life | undefined =>
  element.components?.[component]?.life as Life | undefined
