const GLSL_TYPES = {
  f32: 'float',
  i32: 'highp int',
  'vec2<f32>': 'vec2',
  'vec4<f32>': 'vec4',
} as const

/** What a layer tells its shaders with each drawing. They read it as members of `name`. */
export function createUniforms<const Types extends Record<string, keyof typeof GLSL_TYPES>>(
  name: string,
  uniformTypes: Types,
) {
  const members = Object.entries(uniformTypes).map(([member, type]) => `${GLSL_TYPES[type]} ${member};`)
  const block = `layout(std140) uniform ${name}Uniforms {\n${members.join('\n')}\n} ${name};\n`
  return { name, vs: block, fs: block, uniformTypes }
}
