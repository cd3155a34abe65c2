import { createUniforms } from './createUniforms'
import { PLACE_CORNER } from './placeCorner'

export const CUSTOM_ICON_UNIFORMS = createUniforms('customIcon', {
  iconsTextureDim: 'vec2<f32>',
  sizeUnits: 'i32',
  sizeScale: 'f32',
  sizeMinPixels: 'f32',
  sizeMaxPixels: 'f32',
  fullHeight: 'f32',
  billboard: 'f32',
  alphaCutoff: 'f32',
  useAlphaMask: 'f32',
  useSdf: 'f32',
  sdfSize: 'f32',
})

export const CUSTOM_ICON_VERTEX_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME icon-layer-vertex-shader
${PLACE_CORNER}
in float instanceSizes;
in vec2 instanceOffsets;
in vec4 instanceIconFrames;
in float instanceColorModes;
in float instanceOutlineWidth;
in vec4 instanceOutlineColor;

out vec2 vCorner;
out vec2 vTextureCoords;
flat out vec4 vFrame;
out vec4 vColor;
out float vColorMode;
out vec4 vOutlineColor;
out float vOutlineWidth;

void main(void) {
  geometry.worldPosition = instancePositions;
  geometry.uv = corners;
  vec2 frameSize = instanceIconFrames.zw;
  float size = clamp(
    project_size_to_pixel(instanceSizes * customIcon.sizeScale, customIcon.sizeUnits),
    customIcon.sizeMinPixels,
    customIcon.sizeMaxPixels
  );
  float fullHeight = customIcon.fullHeight > 0.0 ? customIcon.fullHeight : frameSize.y;
  float scale = fullHeight > 0.0 ? size / fullHeight : 0.0;
  gl_Position = placeCorner((corners / 2.0 * frameSize + instanceOffsets) * scale, customIcon.billboard > 0.0);

  vCorner = (corners + 1.0) / 2.0;
  vTextureCoords = (instanceIconFrames.xy + vCorner * frameSize) / customIcon.iconsTextureDim;
  vFrame = instanceIconFrames;
  vColor = instanceColors;
  DECKGL_FILTER_COLOR(vColor, geometry);
  vColorMode = instanceColorModes;
  vOutlineColor = instanceOutlineColor;
  vOutlineWidth = instanceOutlineWidth / customIcon.sdfSize / 2.0;
}
`

/** All colours in this shader have premultiplied alpha. */
export const CUSTOM_ICON_FRAGMENT_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME icon-layer-fragment-shader
precision highp float;

uniform sampler2D iconsTexture;
uniform sampler2D alphaMaskTexture;
uniform sampler2D sdfTexture;

in vec2 vCorner;
in vec2 vTextureCoords;
flat in vec4 vFrame;
in vec4 vColor;
in float vColorMode;
in vec4 vOutlineColor;
in float vOutlineWidth;

out vec4 fragColor;

// Keeps the lookup inside the icon's frame. The smaller an icon is drawn, the more texels around a point are mixed.
vec2 getTextureCoords() {
  vec2 texel = vTextureCoords * customIcon.iconsTextureDim;
  float reach = max(length(dFdx(texel)), length(dFdy(texel)));
  vec2 margin = min(vec2(exp2(ceil(log2(max(reach, 1.0)))) / 2.0), vFrame.zw / 2.0);
  return clamp(texel, vFrame.xy + margin, vFrame.xy + vFrame.zw - margin) / customIcon.iconsTextureDim;
}

// The distance field is 0.5 at the icon's edge and decreases outwards.
float getOutlineAlpha(vec2 textureCoords) {
  float distance = texture(sdfTexture, textureCoords).r;
  float width = clamp(vOutlineWidth, 0.05, 0.45);
  float outer = smoothstep(0.5 - width - 0.05, 0.5 - width + 0.05, distance);
  float inner = 1.0 - smoothstep(0.45, 0.55, distance);
  return min(outer, inner);
}

void main(void) {
  geometry.uv = vCorner * 2.0 - 1.0;
  vec2 textureCoords = getTextureCoords();
  vec4 color = texture(iconsTexture, textureCoords);
  if (customIcon.useAlphaMask > 0.0) color *= texture(alphaMaskTexture, vCorner).a;
  if (customIcon.useSdf > 0.0) {
    vec4 outline = vec4(vOutlineColor.rgb, 1.0) * vOutlineColor.a * getOutlineAlpha(textureCoords);
    color += (1.0 - color.a) * outline;
  }
  color.rgb = mix(color.rgb, vColor.rgb * color.a, vColorMode);
  fragColor = color * layer.opacity * vColor.a;
  if (fragColor.a < customIcon.alphaCutoff) discard;
  DECKGL_FILTER_COLOR(fragColor, geometry);
}
`
