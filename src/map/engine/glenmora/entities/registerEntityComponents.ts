import { MotionDirection, WALK_SCHEMA, WalkAnimation } from './avatar'
import { type Framework, nameAttributes, registerComponent } from './framework'
import { MAP, MAP_ATTRIBUTES, MAP_SCHEMA, MapEntity } from './MapEntity'
import { MAP_POINT, MAP_POINT_SCHEMA, MapPointEntity } from './MapPointEntity'
import { MapTheme, THEME_SCHEMA } from './MapTheme'
import { CONTROLS_SCHEMA, OrbitControls } from './OrbitControls'
import { SKY_GRADIENT, SKY_GRADIENT_SHADER } from './skyGradient'
import { TOLVANES_SCHEMA, Tolvanes } from './Tolvanes'

declare global {
  interface Window {
    /** The entity-component framework, if the page uses it. */
    AFRAME?: Framework
  }
}

let isRegistered = false

/**
 * Registers our elements with the page's entity-component framework. If that hasn't loaded yet, a later call can do it.
 */
export function registerEntityComponents(): void {
  const { AFRAME: framework } = window
  if (!framework || isRegistered) return
  isRegistered = true
  registerComponent(framework, { name: MAP, schema: MAP_SCHEMA, create: (entity) => new MapEntity(entity) })
  registerComponent(framework, {
    name: 'glenmora-map-add-tolvanes',
    schema: TOLVANES_SCHEMA,
    create: (entity) => new Tolvanes(entity),
  })
  registerComponent(framework, {
    name: MAP_POINT,
    schema: MAP_POINT_SCHEMA,
    create: (entity) => new MapPointEntity(entity),
  })
  registerComponent(framework, {
    name: 'glenmora-map-controls',
    schema: CONTROLS_SCHEMA,
    create: (entity) => new OrbitControls(entity),
  })
  registerComponent(framework, {
    name: 'glenmora-map-theme',
    schema: THEME_SCHEMA,
    dependencies: [MAP],
    create: (entity) => new MapTheme(entity),
  })
  registerComponent(framework, {
    name: 'glenmora-map-motion-direction',
    schema: {},
    dependencies: ['rotation'],
    create: (entity) => new MotionDirection(entity),
  })
  registerComponent(framework, {
    name: 'glenmora-map-walk-animation',
    schema: WALK_SCHEMA,
    create: (entity) => new WalkAnimation(entity),
  })
  framework.registerPrimitive(MAP, { defaultComponents: { [MAP]: {} }, mappings: MAP_ATTRIBUTES })
  framework.registerPrimitive(MAP_POINT, {
    defaultComponents: { [MAP_POINT]: {} },
    mappings: nameAttributes(MAP_POINT, MAP_POINT_SCHEMA),
  })
  framework.registerShader(SKY_GRADIENT, SKY_GRADIENT_SHADER)
}
