import { graphql } from 'react-relay'
import type { RaidOption_mapObject$key } from '@/__generated__/RaidOption_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { classNames } from '@/ui/classNames'
import { RAID_PASS_IMAGE, REMOTE_RAID_PASS_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import { needsRemotePass } from '../rules/raidDistances'
import styles from './RaidOption.module.css'
import { RaidTitle } from './RaidTitle'

const PASS_SIZE = { width: 44, height: 44 }

interface Props {
  mapObj: RaidOption_mapObject$key
  /** Without it, the raid is an ordinary card in a list, and a tap leads on. */
  isSelected?: boolean
  handleMorletClick: (mapObjectId: string) => void
}

/** One of several raids, and which pass it needs. */
export function RaidOption({ isSelected, handleMorletClick, ...props }: Props) {
  const { t } = useTranslation()
  const { id, mrlGym } = useFragmentData(
    graphql`
      fragment RaidOption_mapObject on MapObject {
        id
        mrlGym {
          name
          location {
            latitude
            longitude
          }
          raid {
            bossName
            rating
          }
        }
      }
    `,
    props.mapObj,
  )
  const kilometers = useDistanceKm(mrlGym?.location)
  const isRemote = needsRemotePass(kilometers)
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      className={classNames(
        styles.option,
        isSelected === undefined && styles.card,
        isSelected && styles.selected,
      )}
      onClick={() => handleMorletClick(id)}
    >
      <span className={styles.facts}>
        {mrlGym?.raid?.bossName && <RaidTitle {...mrlGym.raid} />}
        <UIText variant="subtitle2" color="dark">
          {mrlGym?.name}
        </UIText>
        {kilometers !== undefined && (
          <UIText variant="subtitle2" color="medium">
            {t('KM_AWAY', { kilometers })}
          </UIText>
        )}
      </span>
      <span className={styles.pass}>
        <UIImage src={{ ...(isRemote ? REMOTE_RAID_PASS_IMAGE : RAID_PASS_IMAGE), ...PASS_SIZE }} />
        <UIText variant="caption" color="medium">
          {t(isRemote ? 'REMOTE_RAID_PASS' : 'RAID_PASS')}
        </UIText>
      </span>
    </button>
  )
}
