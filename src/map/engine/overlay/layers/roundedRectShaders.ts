import { createUniforms } from './createUniforms'
import { PLACE_CORNER } from './placeCorner'

export const ROUNDED_RECT_UNIFORMS = createUniforms('roundedRect', {
  sizeUnits: 'i32',
  sizeScale: 'f32',
  billboard: 'f32',
  border: 'f32',
  animatedSizeScale: 'f32',
  animatedAlpha: 'f32',
})

export const ROUNDED_RECT_VERTEX_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME rounded-rect-layer-vertex-shader
${PLACE_CORNER}
in vec2 instanceDims;
in float instanceBorderRadius;
in float instanceBorderWidth;

out vec2 vPoint;
out vec2 vHalfDims;
out float vRadius;
out float vBorderWidth;
out vec4 vColor;

float toPixels(float size) {
  float scale = roundedRect.sizeScale * roundedRect.animatedSizeScale;
  return project_size_to_pixel(size * scale, roundedRect.sizeUnits);
}

void main(void) {
  geometry.worldPosition = instancePositions;
  geometry.uv = corners;
  vHalfDims = vec2(toPixels(instanceDims.x), toPixels(instanceDims.y)) / 2.0;
  vRadius = min(toPixels(instanceBorderRadius), min(vHalfDims.x, vHalfDims.y));
  vBorderWidth = toPixels(instanceBorderWidth);
  // Leaves a pixel around the shape for its soft edge.
  float margin = min(vHalfDims.x, vHalfDims.y) > 0.0 ? 1.0 : 0.0;
  vPoint = corners * (vHalfDims + margin);
  gl_Position = placeCorner(vPoint, roundedRect.billboard > 0.0);
  vColor = instanceColors;
  DECKGL_FILTER_COLOR(vColor, geometry);
}
`

export const ROUNDED_RECT_FRAGMENT_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME rounded-rect-layer-fragment-shader
precision highp float;

in vec2 vPoint;
in vec2 vHalfDims;
in float vRadius;
in float vBorderWidth;
in vec4 vColor;

out vec4 fragColor;

void main(void) {
  geometry.uv = vPoint / vHalfDims;
  vec2 beyondCorner = abs(vPoint) - vHalfDims + vRadius;
  float fromEdge =
    length(max(beyondCorner, 0.0)) + min(max(beyondCorner.x, beyondCorner.y), 0.0) - vRadius;
  // The edge is as soft as a pixel of the screen is wide.
  float pixel = length(vec2(dFdx(vPoint.x), dFdy(vPoint.x)));
  float alpha = clamp(0.5 - fromEdge / pixel, 0.0, 1.0);
  if (roundedRect.border > 0.0) alpha *= clamp(0.5 + (fromEdge + vBorderWidth) / pixel, 0.0, 1.0);
  fragColor = vec4(vColor.rgb, vColor.a * alpha * roundedRect.animatedAlpha * layer.opacity);
  // Empty pixels must not write depth, or they would hide the items below.
  if (fragColor.a <= 0.0) discard;
  DECKGL_FILTER_COLOR(fragColor, geometry);
}
`
