/**
 * For vertex shaders: where a corner of a flat thing goes that belongs to a place on the map. The offset is in pixels,
 * to the right and down.
 */
export const PLACE_CORNER = /* glsl */ `
vec2 turn(vec2 offset, float degrees) {
  float angle = radians(degrees);
  return mat2(cos(angle), -sin(angle), sin(angle), cos(angle)) * offset;
}

vec4 placeCorner(vec3 place, vec3 placeLow, vec2 offset, float depth, bool isFacingScreen) {
  geometry.worldPosition = place;
  vec3 size = vec3(offset.x, -offset.y, 0.0);
  if (!isFacingScreen) {
    size.xy = project_pixel_size(size.xy);
    DECKGL_FILTER_SIZE(size, geometry);
    vec4 onGround = project_position_to_clipspace(place, placeLow, size, geometry.position);
    DECKGL_FILTER_GL_POSITION(onGround, geometry);
    return onGround;
  }
  vec4 corner = project_position_to_clipspace(place, placeLow, vec3(0.0), geometry.position);
  DECKGL_FILTER_GL_POSITION(corner, geometry);
  DECKGL_FILTER_SIZE(size, geometry);
  corner.xy += project_pixel_size_to_clipspace(size.xy);
  // Seen from above, things stack by their depth. The flatter the view, the more by which of them is nearer.
  float steepness = normalize((project.viewProjectionMatrix * vec4(0.0, 0.0, -1.0, 0.0)).xyz).z;
  float stacked = corner.z - clamp(depth, -1.0, 1.0) * steepness * steepness;
  // A low one doesn't sink out of the view.
  corner.z = min(stacked, max(corner.z, corner.w));
  return corner;
}
`
