import { number, optional, type Reader, record, textOrNone, time } from '@/core/realtime/jsonReaders'

/** A missing part of the snapshot stays missing. */
const part =
  <Content extends object>(fields: { [Name in keyof Content]: Reader<Content[Name]> }) =>
  (value: unknown): Content | undefined =>
    value instanceof Object ? record<Content>(fields)(value) : undefined

const numberOrNone = (value: unknown) => optional(number)(value) ?? 0
const timeOrNone = (value: unknown) => optional(time)(value) ?? ''

const PLACE = {
  name: textOrNone,
  location: part({ latitude: optional(number), longitude: optional(number) }),
}

/** What something on the map was like when it was shared, as far as the message says. Other people's apps write it. */
export const readMapObjectSnapshot = part({
  id: textOrNone,
  /** A `MapObjectType`, or one that only newer clients know. */
  mapObjectType: textOrNone,
  mrlGym: part({
    ...PLACE,
    raid: part({
      startTime: timeOrNone,
      hatchTime: timeOrNone,
      endTime: timeOrNone,
      rating: numberOrNone,
      bossName: textOrNone,
    }),
  }),
  mrlRoute: part(PLACE),
  mrlPowerspot: part({
    ...PLACE,
    activeTime: timeOrNone,
    inactiveTime: timeOrNone,
    maxBattle: part({
      rating: textOrNone,
      bossName: textOrNone,
      closedTime: timeOrNone,
    }),
  }),
  mrlNimbraSocial: part(PLACE),
})

export type MapObjectSnapshot = NonNullable<ReturnType<typeof readMapObjectSnapshot>>

/** The props of every component that draws something on the map. */
export interface MapObjectCardProps {
  snapshot: MapObjectSnapshot
  /** Who has shared it. */
  senderId: string
}
