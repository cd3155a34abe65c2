export const SKY_GRADIENT = 'glenmora-map-sky-gradient'

/** Shades the sky from the horizon up to the zenith. */
export const SKY_GRADIENT_SHADER = {
  schema: {
    topColor: { type: 'color', is: 'uniform', default: 'lightskyblue' },
    bottomColor: { type: 'color', is: 'uniform', default: 'white' },
    offset: { type: 'number', is: 'uniform', default: 0 },
    exponent: { type: 'number', is: 'uniform', default: 0.65 },
  },
  vertexShader: `
    varying vec3 place;
    void main() {
      place = (modelMatrix * vec4(position, 1.0)).xyz;
      gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
    }
  `,
  fragmentShader: `
    uniform vec3 topColor;
    uniform vec3 bottomColor;
    uniform float offset;
    uniform float exponent;
    varying vec3 place;
    void main() {
      float height = max(normalize(place + offset).y, 0.0);
      gl_FragColor = vec4(mix(bottomColor, topColor, pow(height, exponent)), 1.0);
      #include <colorspace_fragment>
    }
  `,
} as const
