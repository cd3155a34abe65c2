const GLSL_TYPES = {
  f32: 'float',
  i32: 'highp int',
  'vec2<f32>': 'vec2',
  'vec4<f32>': 'vec4',
} as const

/** The uniforms of a layer's shaders, which read them as members of `name`, such as `customIcon.sdfSize`. */
export function createUniforms<const Types extends Record<string, keyof typeof GLSL_TYPES>>(
  name: string,
  uniformTypes: Types,
) {
  const members = Object.entries(uniformTypes).map(([member, type]) => `${GLSL_TYPES[type]} ${member};`)
  const block = `layout(std140) uniform ${name}Uniforms {\n${members.join('\n')}\n} ${name};\n`
  return { name, vs: block, fs: block, uniformTypes }
}
