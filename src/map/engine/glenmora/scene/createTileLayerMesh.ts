import {
  BufferAttribute,
  BufferGeometry,
  InterleavedBuffer,
  InterleavedBufferAttribute,
  type Material,
  Mesh,
  Sphere,
  Vector3,
} from 'three'
import {
  TILE_LAYERS,
  type TileGeometryLayer,
  type TileLayerName,
} from '@/glenmora-maps/tile-worker/TileGeometry'

/**
 * Encloses a whole tile with its houses. Otherwise, the library would look at each vertex to find out what is in view.
 */
const AROUND_TILE = new Sphere(new Vector3(0.5, 0.5, 0), 0.8)

function createTileLayerGeometry(layer: TileGeometryLayer): BufferGeometry {
  const vertices = new InterleavedBuffer(layer.buffer, layer.stride)
  const geometry = new BufferGeometry()
  for (const name of ['position', 'normal', 'uv'] as const) {
    const attribute = new InterleavedBufferAttribute(
      vertices,
      layer[`${name}ItemSize`],
      layer[`${name}Offset`],
    )
    geometry.setAttribute(name, attribute)
  }
  geometry.setIndex(new BufferAttribute(layer.index, 1))
  geometry.boundingSphere = AROUND_TILE
  return geometry
}

/** In the smallest steps that the depth buffer can tell apart. */
const DEPTH_STEP = 64

/**
 * From afar, the heights of the ground's layers differ too little for the depth buffer, and they would flicker. So each
 * is drawn as if it lay a little deeper than the next one. That is only done while the mesh is drawn: the material may
 * belong to another site, which also uses it elsewhere.
 */
function keepBelowNextLayers(mesh: Mesh, layersAbove: number): void {
  let former: Pick<Material, 'polygonOffset' | 'polygonOffsetFactor' | 'polygonOffsetUnits'>
  mesh.onBeforeRender = (_renderer, _scene, _camera, _geometry, material: Material) => {
    const { polygonOffset, polygonOffsetFactor, polygonOffsetUnits } = material
    former = { polygonOffset, polygonOffsetFactor, polygonOffsetUnits }
    material.polygonOffset = true
    material.polygonOffsetFactor = layersAbove
    material.polygonOffsetUnits = DEPTH_STEP * layersAbove
  }
  mesh.onAfterRender = (_renderer, _scene, _camera, _geometry, material: Material) => {
    Object.assign(material, former)
  }
}

export function createTileLayerMesh(name: TileLayerName, layer: TileGeometryLayer): Mesh {
  const mesh = new Mesh(createTileLayerGeometry(layer))
  mesh.name = name
  mesh.renderOrder = TILE_LAYERS.indexOf(name) - TILE_LAYERS.length
  keepBelowNextLayers(mesh, -1 - mesh.renderOrder)
  return mesh
}
