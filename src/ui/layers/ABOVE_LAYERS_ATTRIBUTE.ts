/** Stands on what is to stay within reach over every layer, such as toasts. */
export const ABOVE_LAYERS_ATTRIBUTE = 'data-above-layers'
