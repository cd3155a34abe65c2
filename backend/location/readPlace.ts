/** The text is a JSON list, as `isLocation` has it. */
export const readPlace = (text: string | null | undefined) => {
  const [lng, lat] = JSON.parse(text ?? '[]') as number[]
  return lng === undefined || lat === undefined ? null : { lat, lng }
}
