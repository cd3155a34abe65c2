/**
 * The start of the vertex shader of a `QuadLayer`. `placeCorner` returns the position of a corner in clip space;
 * `fromMiddle` is in pixels, to the right and down.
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
  // Seen from above, items are stacked by their depth. In a tilted view, those nearer to the camera come first.
  float steepness = normalize((project.viewProjectionMatrix * vec4(0.0, 0.0, -1.0, 0.0)).xyz).z;
  float stacked = corner.z - clamp(instanceDepth, -1.0, 1.0) * steepness * steepness;
  // A low depth must not push an item behind the far plane, where it would be cut off.
  corner.z = min(stacked, max(corner.z, corner.w));
  return corner;
}
`
