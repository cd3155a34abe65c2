/** Reads a text that `isLocation` accepts. */
export const readPlace = (text: string | null | undefined) => {
  const [lng, lat] = JSON.parse(text ?? '[]') as number[]
  return lng === undefined || lat === undefined ? null : { lat, lng }
}
