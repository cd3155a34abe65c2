import { photoOf, pictureUrl } from '../../../images/images'
import type { Context } from '../../../subject'
import { type Point, toPlace } from '../../town/units'

/** Values can be functions of the request. The addresses of pictures start with the origin of the page. */
export const photo = (name: string, id: string) => (_args: object, context: Context) =>
  pictureUrl(context, photoOf(name, id))
export const creature = (name: string) => (_args: object, context: Context) =>
  pictureUrl(context, `creatures/${name}`)
export const egg = (level: number) => (_args: object, context: Context) =>
  pictureUrl(context, `eggs/${level}`)

export const toLocation = (at: Point) => {
  const { lat, lng } = toPlace(at)
  return { latitude: lat, longitude: lng }
}
