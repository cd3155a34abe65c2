import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { STATIC_ASSETS } from '@/core/tables/staticAssets'
import { useClock } from '@/core/time/useClock'
import { ShareMapObjectPresentationByKind } from '@/map/objects/sharing/ShareMapObjectPresentationByKind'
import { getMapObjectState } from '@/raids/rules/getMapObjectState'
import type { MapObjectCardProps } from './MapObjectSnapshot'
import { ShareCard } from './ShareCard'
import { useOpenOnMap } from './useOpenOnMap'

/** A place of Morletta as it was when it was shared. Its raid goes on: an egg hatches, a boss leaves. */
export default function MapObjectShareCard({ snapshot }: MapObjectCardProps) {
  const { t } = useTranslation()
  const openOnMap = useOpenOnMap()
  const { id, mrlGym, mrlRoute, mrlPowerspot, mrlNimbraSocial } = snapshot
  const place = mrlGym ?? mrlRoute ?? mrlPowerspot ?? mrlNimbraSocial
  const getPresentation = () => ShareMapObjectPresentationByKind[getMapObjectState(snapshot)]
  const imageUrl = useClock(() => getPresentation().imageUrl)
  const title = useClock(() => getPresentation().getTranslatedTitle(t, snapshot))
  return place ? (
    <ShareCard
      imageUrl={imageUrl}
      title={title}
      onClick={() => openOnMap({ id, location: place.location, game: GameCode.MRL })}
    />
  ) : (
    <ShareCard imageUrl={STATIC_ASSETS.DEFAULT_SHARE_IMAGE} title={t('SHARING_ON_MAP')} />
  )
}
