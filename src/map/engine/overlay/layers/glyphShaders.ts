import { createUniforms } from './createUniforms'

export const GLYPH_UNIFORMS = createUniforms('glyph', {
  outlineColor: 'vec4<f32>',
  smoothing: 'f32',
  edge: 'f32',
  outlineEdge: 'f32',
  isDistance: 'f32',
})

export const GLYPH_FRAGMENT_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME glyph-layer-fragment-shader
precision highp float;

uniform sampler2D iconsTexture;

in vec2 vCorner;
in vec2 vTextureCoords;
in vec4 vColor;

out vec4 fragColor;

float soften(float edge, float distance) {
  return smoothstep(edge - glyph.smoothing, edge + glyph.smoothing, distance);
}

void main(void) {
  geometry.uv = vCorner * 2.0 - 1.0;
  float alpha = texture(iconsTexture, vTextureCoords).a;
  vec4 color = vColor;
  if (glyph.isDistance > 0.0) {
    float distance = alpha;
    alpha = soften(glyph.edge, distance);
    if (glyph.outlineEdge > 0.0) {
      color = mix(glyph.outlineColor, color, alpha);
      alpha = soften(glyph.outlineEdge, distance);
    }
  }
  alpha *= color.a;
  if (alpha < customIcon.alphaCutoff) discard;
  fragColor = vec4(color.rgb, 1.0) * alpha * layer.opacity;
  DECKGL_FILTER_COLOR(fragColor, geometry);
}
`
