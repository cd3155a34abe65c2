/** Marks elements, such as toasts, that can still be used while a dialog is open. */
export const ABOVE_LAYERS_ATTRIBUTE = 'data-above-layers'
