import type { ShareMapObjectButton_mapObject$data } from '@/__generated__/ShareMapObjectButton_mapObject.graphql'
import type { Translate } from '@/core/i18n/useTranslation'
import { STATIC_ASSETS } from '@/core/tables/staticAssets'
import type { MapObjectState } from '@/raids/rules/getMapObjectState'
import {
  buildEggShareText,
  buildOrmBattleShareText,
  buildRaidShareText,
  buildThvBattleShareText,
} from '@/raids/rules/raidShareTexts'

/** What is known about something on the map when it is shared. Only the record of its own kind has a value. */
export type SharedMapObject = Omit<ShareMapObjectButton_mapObject$data, ' $fragmentType'>

/** What the titles are about. */
type Place = Pick<SharedMapObject, 'mrlGym' | 'mrlPowerspot' | 'mrlNimbraSocial'> & {
  readonly mrlRoute: { readonly name: string | null | undefined } | null | undefined
}

interface Presentation {
  imageUrl: string
  getTranslatedTitle(t: Translate, place: Place): string
}

const gym: Presentation = {
  imageUrl: STATIC_ASSETS.GYM_SHARE,
  getTranslatedTitle: (t, { mrlGym }) => t('GYM_AT', { locationName: mrlGym?.name ?? '' }),
}

/** If a battle has no end of its own, it ends when its power spot becomes inactive. */
const getBattle = ({ mrlPowerspot }: Place) => ({
  bossName: mrlPowerspot?.maxBattle?.bossName,
  activeTime: mrlPowerspot?.activeTime,
  inactiveTime: mrlPowerspot?.inactiveTime,
  closedTime: mrlPowerspot?.maxBattle?.closedTime || mrlPowerspot?.inactiveTime,
})

/** The title and the picture that other apps show with the link to a place, depending on its present state. */
export const ShareMapObjectPresentationByKind: Record<MapObjectState, Presentation> = {
  unknown: {
    imageUrl: STATIC_ASSETS.QUILLMAR_LOGO,
    getTranslatedTitle: (t) => t('JOIN_ORVENDA_CHAT'),
  },
  gym,
  'raid-start': gym,
  'raid-egg': {
    imageUrl: STATIC_ASSETS.RAID_SHARE,
    getTranslatedTitle: (t, { mrlGym }) =>
      buildEggShareText(t, mrlGym?.raid?.hatchTime, { rating: mrlGym?.raid?.rating }),
  },
  'raid-boss': {
    imageUrl: STATIC_ASSETS.RAID_SHARE,
    getTranslatedTitle: (t, { mrlGym }) => buildRaidShareText(t, mrlGym?.raid?.endTime, mrlGym?.raid ?? {}),
  },
  'raid-end': gym,
  'mrl-route': {
    imageUrl: STATIC_ASSETS.GYM_SHARE,
    getTranslatedTitle: (t, { mrlRoute }) => t('ROUTE_AT', { locationName: mrlRoute?.name ?? '' }),
  },
  'orm-battle': {
    imageUrl: STATIC_ASSETS.ORM_SHARE,
    getTranslatedTitle: (t, place) => buildOrmBattleShareText(t, getBattle(place)),
  },
  'thv-battle': {
    imageUrl: STATIC_ASSETS.THV_SHARE,
    getTranslatedTitle: (t, place) => buildThvBattleShareText(t, getBattle(place)),
  },
  powerspot: {
    imageUrl: STATIC_ASSETS.ORM_SHARE,
    getTranslatedTitle: (t, { mrlPowerspot }) =>
      t('POWERSPOT_AT', { locationName: mrlPowerspot?.name ?? '' }),
  },
  playground: {
    imageUrl: STATIC_ASSETS.PLAYGROUND_SHARE,
    getTranslatedTitle: (t, { mrlNimbraSocial }) =>
      t('MORLET_PLAYGROUND_AT', { locationName: mrlNimbraSocial?.name ?? '' }),
  },
}
