import { toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ListNote } from '@/ui/lists/ListNote'
import type { HostableRaidSearch } from '../useHostableRaids'

const RaidMap = lazyPart(() => import('@/map/raids/RaidMap'))

interface Props {
  search: HostableRaidSearch
  selectedId: string | undefined
  onSelect: (id: string) => void
}

/** A map of the raids. If there are none, it says why. */
export function RaidPickerMap({ search, selectedId, onSelect }: Props) {
  const { t } = useTranslation()
  const { raids, isSearching, hasFailed, retry } = search
  if (isSearching) return <UIDelayedSpinner />
  if (hasFailed)
    return <ErrorPanel isSmall errorMessage={t('RAIDS_NEAR_YOU_HAVE_NOT_LOADED')} reload={retry} />
  if (!raids.length) return <ListNote>{t('SORRY_NO_AVAILABLE_RAIDS_NEAR_YOU_AT_THIS_TIME')}</ListNote>
  const onMap = raids.flatMap(({ id, mrlGym }) => {
    const place = toLatLng(mrlGym?.location)
    return place ? { id, place, bossImageUrl: mrlGym?.raid?.bossImageUrl } : []
  })
  return <RaidMap raids={onMap} selectedId={selectedId} onSelect={onSelect} />
}
