import { useRef, useState } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { getDistanceKm } from '@/core/geo/distance'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIButton } from '@/ui/buttons/UIButton'
import { ListNote } from '@/ui/lists/ListNote'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { UIText } from '@/ui/text/UIText'
import { RaidOption } from '../../cards/RaidOption'
import { needsRemotePass } from '../../rules/raidDistances'
import { TeamUpScreen } from '../TeamUpScreen'
import type { HostableRaid, HostableRaidSearch } from '../useHostableRaids'
import styles from './RaidPicker.module.css'
import { RaidPickerHeading } from './RaidPickerHeading'
import { RaidPickerMap } from './RaidPickerMap'

interface Props {
  search: HostableRaidSearch
  choose: (raid: HostableRaid) => void
  cancelHosting: (leavingSource: string) => void
}

/** The raids near the person, on a map and as cards. */
export function RaidPicker({ search, choose, cancelHosting }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { getKnownPosition } = useCurrentLocation()
  const [selectedId, setSelectedId] = useState<string>()
  const list = useRef<HTMLUListElement>(null)
  const { raids, isSearching, hasFailed } = search
  const selected = raids.find(({ id }) => id === selectedId)

  const trackOffer = () => {
    const here = getKnownPosition()?.coords ?? {}
    const offered = raids.map(({ id, mrlGym }) => {
      const distance = getDistanceKm(here, mrlGym?.location ?? {})
      return {
        dropId: id,
        difficulty: mrlGym?.raid?.rating ?? '',
        distance,
        remotePassRequired: needsRemotePass(distance),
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

  const renderList = () =>
    raids.length ? (
      <ul ref={list} className={styles.list}>
        {raids.map((raid) => (
          <li key={raid.id} data-raid-id={raid.id}>
            <RaidOption mapObj={raid} isSelected={raid === selected} handleMorletClick={select} />
          </li>
        ))}
      </ul>
    ) : (
      <ListNote>{t('SORRY_NO_AVAILABLE_RAIDS_NEAR_YOU_AT_THIS_TIME')}</ListNote>
    )
  return (
    <TeamUpScreen step={1}>
      <div className={styles.picker}>
        <div className={styles.map}>
          <RaidPickerMap search={search} selectedId={selectedId} onSelect={select} />
        </div>
        <RaidPickerHeading />
        <UIText color="medium">{t('YOU_NEED_TO_BE_AT_THE_GYM_OR_USE_A_REMOTE_RAID_PASS_TO_HOST')}</UIText>
        {!hasFailed && !isSearching && (
          <>
            <OnMount onMount={trackOffer} />
            {renderList()}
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
