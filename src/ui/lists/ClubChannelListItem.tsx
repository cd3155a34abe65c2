import type { ComponentProps, ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CountBadge } from '../badges/CountBadge'
import { classNames } from '../classNames'
import { ChannelHashIcon } from '../icons/ChannelHashIcon'
import { UIText } from '../text/UIText'
import styles from './ClubChannelListItem.module.css'
import { PictureRow } from './PictureRow'

interface Props extends Pick<ComponentProps<typeof PictureRow>, 'isChecked' | 'onClick' | 'dataTestName'> {
  name: string
  /** By default, the hash of a text channel. */
  icon?: ReactNode
  hasUnread?: boolean
  /** The number of unread mentions. */
  numberUnread?: number
  isMuted?: boolean
  /** The person has reported the channel. */
  isReported?: boolean
  indicateReadOnly?: boolean
  className?: string
}

/** A row that leads to one of a club's conversations. */
export function ClubChannelListItem({
  name,
  icon = <ChannelHashIcon />,
  hasUnread = false,
  numberUnread = 0,
  isMuted = false,
  isReported = false,
  indicateReadOnly = false,
  className,
  ...rowProps
}: Props) {
  const { t } = useTranslation()
  const weight = hasUnread ? 'bold' : 'medium'
  return (
    <PictureRow
      {...rowProps}
      className={classNames(isMuted && styles.muted, className)}
      picture={<span className={classNames(styles.icon, indicateReadOnly && styles.closed)}>{icon}</span>}
      name={
        <UIText weight={isReported ? 'light' : weight} color={indicateReadOnly ? 'medium' : 'dark'}>
          {isReported ? `${name} (${t('REPORTED_TEXT_CHANNEL_UNDER_REVIEW')})` : name}
        </UIText>
      }
      state={(hasUnread || numberUnread > 0) && t('UNREAD')}
      end={
        (indicateReadOnly || numberUnread > 0) && (
          <div className={styles.end}>
            {indicateReadOnly && (
              <UIText variant="subtitle2" color="medium">
                {t('READ_ONLY_LABEL')}
              </UIText>
            )}
            {numberUnread > 0 && <CountBadge count={numberUnread} className={styles.count} />}
          </div>
        )
      }
    />
  )
}
