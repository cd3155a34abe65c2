import informationCircle from 'ionicons/svg/information-circle-outline.svg?raw'
import { useRef, useState } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { getDistanceKm } from '@/core/geo/distance'
import { toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { OnMount } from '@/core/state/OnMount'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ListNote } from '@/ui/lists/ListNote'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { UITooltip } from '@/ui/popper/UITooltip'
import { UIText } from '@/ui/text/UIText'
import { RaidOption } from '../../cards/RaidOption'
import { REMOTE_RAID_PASS_DISTANCE_KM } from '../../rules/raidDistances'
import { TeamUpScreen } from '../TeamUpScreen'
import type { HostableRaid, useHostableRaids } from '../useHostableRaids'
import styles from './RaidPicker.module.css'

const RaidMap = lazyPart(() => import('@/map/raids/RaidMap'))

interface Props {
  search: ReturnType<typeof useHostableRaids>
  choose: (raid: HostableRaid) => void
  cancelHosting: (leavingSource: string) => void
}

/** The raids near the person, on a map and as cards. */
export function RaidPicker({ search, choose, cancelHosting }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { getKnownPosition } = useCurrentLocation()
  const [selectedId, setSelectedId] = useState<string>()
  const [isInfoOpen, setIsInfoOpen] = useState(false)
  const [heading, setHeading] = useState<HTMLElement | null>(null)
  const list = useRef<HTMLUListElement>(null)
  const { raids, isSearching, hasFailed, retry } = search
  const selected = raids.find(({ id }) => id === selectedId)

  const trackChoice = () => {
    const here = getKnownPosition()?.coords
    const offered = raids.map(({ id, mrlGym }) => {
      const isKnown = here && toLatLng(mrlGym?.location)
      const distance = isKnown ? getDistanceKm(here, mrlGym!.location!) : 0
      return {
        dropId: id,
        difficulty: mrlGym?.raid?.rating ?? '',
        distance,
        remotePassRequired: distance > REMOTE_RAID_PASS_DISTANCE_KM,
      }
    })
    void trackClientTeamUpAction('TeamUpV2SelectMrlRaidToHost', { raids: offered })
  }
  const select = (id: string) => {
    setSelectedId(id)
    list.current?.querySelector(`[data-raid-id="${CSS.escape(id)}"]`)?.scrollIntoView({
      behavior: prefersReducedMotion() ? 'instant' : 'smooth',
      block: 'nearest',
    })
  }
  const leave = () => cancelHosting('HostRaidPicker')

  const nothing = <ListNote>{t('SORRY_NO_AVAILABLE_RAIDS_NEAR_YOU_AT_THIS_TIME')}</ListNote>
  const renderMap = () => {
    if (isSearching) return <UIDelayedSpinner />
    if (hasFailed)
      return <ErrorPanel isSmall errorMessage={t('RAIDS_NEAR_YOU_HAVE_NOT_LOADED')} reload={retry} />
    if (!raids.length) return nothing
    const onMap = raids.flatMap(({ id, mrlGym }) => {
      const place = toLatLng(mrlGym?.location)
      return place ? { id, place, bossImageUrl: mrlGym?.raid?.bossImageUrl } : []
    })
    return <RaidMap raids={onMap} selectedId={selectedId} onSelect={select} />
  }
  const renderList = () => (
    <ul ref={list} className={styles.list}>
      {raids.map((raid) => (
        <li key={raid.id} data-raid-id={raid.id}>
          <RaidOption mapObj={raid} isSelected={raid === selected} handleMorletClick={select} />
        </li>
      ))}
    </ul>
  )
  return (
    <TeamUpScreen step={1}>
      <div className={styles.picker}>
        <div className={styles.map}>{renderMap()}</div>
        <div ref={setHeading} className={styles.heading}>
          <DialogTitle>{t('SELECT_RAID_TO_HOST')}</DialogTitle>
          <UITooltip
            isOpen={isInfoOpen}
            backgroundColor="dark"
            container={heading}
            tooltipContent={t('ONLY_SHOWING_HIGHER_TIER_RAIDS_WITH_SUFFICIENT_TIME_REMAINING')}
            onClick={() => setIsInfoOpen(false)}
          >
            <UIIconButton
              icon={informationCircle}
              size={20}
              color="medium"
              aria-label={t('LEARN_MORE')}
              onClick={() => setIsInfoOpen(!isInfoOpen)}
            />
          </UITooltip>
        </div>
        <UIText color="medium">{t('YOU_NEED_TO_BE_AT_THE_GYM_OR_USE_A_REMOTE_RAID_PASS_TO_HOST')}</UIText>
        {!hasFailed && !isSearching && (
          <>
            <OnMount onMount={trackChoice} />
            {raids.length ? renderList() : nothing}
          </>
        )}
        {raids.length ? (
          <div className={styles.buttons}>
            <UIButton color="light" onClick={leave}>
              {t('BACK')}
            </UIButton>
            <UIButton disabled={!selected} onClick={() => selected && choose(selected)}>
              {t('NEXT')}
            </UIButton>
          </div>
        ) : (
          <UIButton color="light" onClick={leave}>
            {t('RETURN')}
          </UIButton>
        )}
      </div>
    </TeamUpScreen>
  )
}
