import type { ReactNode } from 'react'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { classNames } from '@/ui/classNames'
import { LocationArrowIcon } from '@/ui/icons/LocationArrowIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './LiveLocationCard.module.css'

interface Props {
  /** The name of the person who shares their location. */
  username: string | null | undefined
  /** A CSS colour. */
  usernameColor?: string
  isLive: boolean
  /** False for people who came after the sharing began: it was meant for those who were there. */
  isVisible?: boolean
  onClickShowLiveLocations: () => void
  renderUserAvatar?: () => ReactNode
}

/** Says that somebody is sharing their live location, or that this has ended. */
export default function LiveLocationCard({
  username,
  usernameColor,
  isLive,
  isVisible = true,
  onClickShowLiveLocations,
  renderUserAvatar,
}: Props) {
  const { t } = useTranslation()
  const canView = isLive && isVisible
  return (
    <div className={classNames(styles.card, canView && styles.live)}>
      {renderUserAvatar?.()}
      <div className={styles.column}>
        <UIText variant="subtitle1" weight="bold" color="dark">
          <Trans
            i18nKey="USERS_LOCATION"
            values={{ username: username ?? '' }}
            components={{ USERNAME: <UIText weight="bold" style={{ color: usernameColor }} /> }}
          />
        </UIText>
        {canView ? (
          <UIButton size="small" color="success" className={styles.button} onClick={onClickShowLiveLocations}>
            <LocationArrowIcon width={16} height={16} />
            {t('VIEW_LIVE_LOCATION')}
          </UIButton>
        ) : (
          <UIText variant="h5" color="medium">
            {t(isLive ? 'NOT_SHARED_WITH_YOU' : 'SHARING_ENDED')}
          </UIText>
        )}
      </div>
    </div>
  )
}
