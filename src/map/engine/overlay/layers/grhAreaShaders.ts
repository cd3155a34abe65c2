export const GRH_AREA_VERTEX_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME grh-area-layer-vertex-shader

in vec3 positions;
in vec3 positions64Low;
in vec4 colors;

out vec4 vColor;

void main(void) {
  geometry.worldPosition = positions;
  gl_Position = project_position_to_clipspace(positions, positions64Low, vec3(0.0), geometry.position);
  // The camera's height is in units in which the world is 512 wide.
  float nearness = max(0.0, 1.0 - project.cameraPosition.z / 2000.0);
  vColor = vec4(colors.rgb, colors.a * smoothstep(0.0, 0.3, nearness));
}
`

export const GRH_AREA_FRAGMENT_SHADER = /* glsl */ `#version 300 es
#define SHADER_NAME grh-area-layer-fragment-shader
precision highp float;

in vec4 vColor;

out vec4 fragColor;

void main(void) {
  fragColor = vec4(vColor.rgb, vColor.a * layer.opacity);
}
`
