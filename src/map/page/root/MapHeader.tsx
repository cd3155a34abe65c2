import { graphql } from 'react-relay'
import type { MapHeader_realityChannel$key } from '@/__generated__/MapHeader_realityChannel.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { MapFilterPillBar } from '../../filters/MapFilterPillBar'
import styles from './MapHeader.module.css'

/** The filters of the map, if the channel has any. */
export function MapHeader(props: { realityChannel: MapHeader_realityChannel$key }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { mapFilters, metadata } = useFragmentData(
    graphql`
      fragment MapHeader_realityChannel on RealityChannel {
        mapFilters
        metadata {
          game
        }
      }
    `,
    props.realityChannel,
  )
  const hasMorletFilters = hasFeatureFlag(FeatureFlag.MRL_MAP_FILTERS)
  const isEligible = metadata?.game !== GameCode.MRL || hasMorletFilters
  if (!mapFilters.length || !isEligible) return null
  return (
    <header className={classNames(styles.header, hasMorletFilters && styles.isSwitchAtEnd)}>
      <UIText variant="h3" color="dark" weight="bold" textOverflow="ellipsis" className={styles.title}>
        {t('HAPPENING_IN_THIS_AREA')}
      </UIText>
      <MapFilterPillBar mapFilterTypes={mapFilters} />
    </header>
  )
}
