/** "Haarlem, NH": the two smallest parts that are known. */
export const formatPlaceLabel = (
  ...parts: [city?: string | null, region?: string | null, country?: string | null]
) => parts.filter(Boolean).slice(0, 2).join(', ')
