import { pictureUrl } from '../../../images/images'
import type { Context } from '../../../subject'
import { type Point, toPlace } from '../../town/units'

/** Values can be functions of the request: here, addresses of pictures begin where the page came from. */
export const photo = (id: string) => (_args: object, context: Context) => pictureUrl(context, `places/${id}`)
export const creature = (name: string) => (_args: object, context: Context) =>
  pictureUrl(context, `creatures/${name}`)
export const egg = (level: number) => (_args: object, context: Context) =>
  pictureUrl(context, `eggs/${level}`)

export const toLocation = (at: Point) => {
  const { lat, lng } = toPlace(at)
  return { latitude: lat, longitude: lng }
}

/** As meetups and clubs tell where they are. */
export const toLocationText = (at: Point): string => {
  const { lat, lng } = toPlace(at)
  return `[${lng}, ${lat}]`
}

/** People who have gathered somewhere: the first one made up is left out, who is the one that looks at it. */
const somePeople =
  (count: number) =>
  (_args: object, { data }: Context) =>
    data.accounts.people.slice(1, 1 + count)

export const createPlaceChat = (id: string, size: number) => ({ id: `${id}-chat`, members: somePeople(size) })
