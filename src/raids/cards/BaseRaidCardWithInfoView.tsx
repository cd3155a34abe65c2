import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { BaseRaidCardWithInfoView_mrlGym$key } from '@/__generated__/BaseRaidCardWithInfoView_mrlGym.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { ClockIcon } from '@/ui/icons/ClockIcon'
import { DirectionsIcon } from '@/ui/icons/DirectionsIcon'
import { PlacePinIcon } from '@/ui/icons/PlacePinIcon'
import { DirectionsLink } from '@/ui/links/DirectionsLink'
import { UIText } from '@/ui/text/UIText'
import { needsRemotePass } from '../rules/raidDistances'
import { BaseRaidCardView } from './BaseRaidCardView'
import styles from './BaseRaidCardWithInfoView.module.css'
import { RaidTitle } from './RaidTitle'
import { RemotePassNote } from './RemotePassNote'

interface Props {
  mrlGym: BaseRaidCardWithInfoView_mrlGym$key
  /** Says so if the person is so far away that they need a remote pass. */
  showRemoteRequirement?: boolean
  children?: ReactNode
}

/** A raid with its boss and its gym, how far away it is and when it ends. */
export function BaseRaidCardWithInfoView({ showRemoteRequirement = false, children, ...props }: Props) {
  const { t } = useTranslation()
  const gym = useFragmentData(
    graphql`
      fragment BaseRaidCardWithInfoView_mrlGym on MRLGym {
        name
        location {
          latitude
          longitude
        }
        raid {
          bossName
          rating
          endTime
        }
        ...BaseRaidCardView_mrlGym
      }
    `,
    props.mrlGym,
  )
  const { name, location, raid } = gym
  const place = toLatLng(location)
  const kilometers = useDistanceKm(location)
  return (
    <BaseRaidCardView mrlGym={gym}>
      <div className={styles.raid}>
        <div className={styles.facts}>
          {raid && <RaidTitle bossName={raid.bossName} rating={raid.rating} />}
          {kilometers !== undefined && (
            <UIText variant="subtitle2" color="medium" className={styles.fact}>
              <PlacePinIcon />
              {`${name} • ${t('KM_AWAY', { kilometers })}`}
            </UIText>
          )}
          {raid && (
            <UIText variant="subtitle2" color="medium" className={styles.fact}>
              <ClockIcon />
              {t('ENDS_AT', { time: formatDateTime(raid.endTime, 'time') })}
            </UIText>
          )}
        </div>
        {place && (
          <DirectionsLink place={place} aria-label={t('GET_DIRECTIONS')} className={styles.directions}>
            <DirectionsIcon />
          </DirectionsLink>
        )}
      </div>
      {showRemoteRequirement && needsRemotePass(kilometers) && <RemotePassNote />}
      {children}
    </BaseRaidCardView>
  )
}
