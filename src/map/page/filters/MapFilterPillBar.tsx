/** One pill for each filter that the channel offers, and one for none. */
export const MapFilterPillBar = (_: { mapFilterTypes: readonly string[] }) => null
