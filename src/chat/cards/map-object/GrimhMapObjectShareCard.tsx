import { useTranslation } from '@/core/i18n/useTranslation'
import { STATIC_ASSETS } from '@/core/tables/staticAssets'
import type { MapObjectCardProps } from './MapObjectSnapshot'
import { ShareCard } from './ShareCard'
import { useOpenOnMap } from './useOpenOnMap'

/** Something on the map, for people who play Grimhollow: without details that only other games know. */
export default function GrimhMapObjectShareCard({ snapshot }: MapObjectCardProps) {
  const { t } = useTranslation()
  const openOnMap = useOpenOnMap()
  const { mrlGym, mrlRoute, mrlPowerspot, mrlNimbraSocial } = snapshot
  const unnamed = { name: undefined, location: (mrlPowerspot ?? mrlNimbraSocial)?.location }
  const place = mrlGym ?? mrlRoute ?? unnamed
  return (
    <ShareCard
      imageUrl={STATIC_ASSETS.GENERIC_SHARE}
      title={place.name}
      label={place.name ? undefined : t('SHARING_ON_MAP')}
      onClick={() => openOnMap({ id: snapshot.id, location: place.location })}
    />
  )
}
