/**
 * How the vertex shader of a `QuadLayer` begins. `placeCorner` tells where a corner goes; its way from the middle is in
 * pixels, to the right and down.
 */
export const PLACE_CORNER = /* glsl */ `
in vec2 corners;
in vec3 instancePositions;
in vec3 instancePositions64Low;
in vec4 instanceColors;
in float instanceAngles;
in vec2 instancePixelOffset;
in float instanceDepth;

vec4 placeCorner(vec2 fromMiddle, bool isFacingScreen) {
  float angle = radians(instanceAngles);
  vec2 offset = mat2(cos(angle), -sin(angle), sin(angle), cos(angle)) * fromMiddle + instancePixelOffset;
  vec3 size = vec3(offset.x, -offset.y, 0.0);
  if (!isFacingScreen) {
    size.xy = project_pixel_size(size.xy);
    DECKGL_FILTER_SIZE(size, geometry);
    vec4 onGround = project_position_to_clipspace(instancePositions, instancePositions64Low, size, geometry.position);
    DECKGL_FILTER_GL_POSITION(onGround, geometry);
    return onGround;
  }
  vec4 corner = project_position_to_clipspace(instancePositions, instancePositions64Low, vec3(0.0), geometry.position);
  DECKGL_FILTER_GL_POSITION(corner, geometry);
  DECKGL_FILTER_SIZE(size, geometry);
  corner.xy += project_pixel_size_to_clipspace(size.xy);
  // Seen from above, things stack by their depth. The flatter the view, the more by which of them is nearer.
  float steepness = normalize((project.viewProjectionMatrix * vec4(0.0, 0.0, -1.0, 0.0)).xyz).z;
  float stacked = corner.z - clamp(instanceDepth, -1.0, 1.0) * steepness * steepness;
  // A low one doesn't sink out of the view.
  corner.z = min(stacked, max(corner.z, corner.w));
  return corner;
}
`
