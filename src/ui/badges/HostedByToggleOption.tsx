import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import { LabelledToggle } from '../inputs/LabelledToggle'
import { UIText } from '../text/UIText'
import { AmbassadorBadgeIcon } from './AmbassadorBadgeIcon'
import type { BadgeAlias } from './BadgeAlias'
import { CommunityBadgeIcon } from './CommunityBadgeIcon'
import { GrimhAmbassadorBadgeIcon } from './GrimhAmbassadorBadgeIcon'
import styles from './HostedByToggleOption.module.css'

interface Option {
  icon: ReactNode
  title: TextKey
  /** For a meetup. */
  event: TextKey
  /** For a club. */
  group: TextKey
}

const OPTIONS: Record<BadgeAlias, Option> = {
  MRL_COMMUNITY_AMBASSADOR: {
    icon: <CommunityBadgeIcon />,
    title: 'HOSTED_BY_COMMUNITY_AMBASSADOR',
    event: 'HOSTED_BY_COMMUNITY_AMBASSADOR_OPTION_SUBTITLE',
    group: 'GROUP_HOSTED_BY_COMMUNITY_AMBASSADOR_OPTION_SUBTITLE',
  },
  COMMUNITY_LEADER: {
    icon: <CommunityBadgeIcon alias="COMMUNITY_LEADER" />,
    title: 'HOSTED_BY_COMMUNITY_LEADER',
    event: 'MEETUP_HOSTED_BY_COMMUNITY_LEADER_OPTION_SUBTITLE',
    group: 'GROUP_HOSTED_BY_COMMUNITY_LEADER_OPTION_SUBTITLE',
  },
  PLAY_MORLET: {
    icon: <AmbassadorBadgeIcon />,
    title: 'HOSTED_BY_PLAY_MORLET',
    event: 'HOSTED_BY_PLAY_MORLET_OPTION_SUBTITLE',
    group: 'GROUP_HOSTED_BY_PLAY_MORLET_OPTION_SUBTITLE',
  },
  GRIMH_COMMUNITY_AMBASSADOR: {
    icon: <GrimhAmbassadorBadgeIcon />,
    title: 'HOSTED_BY_GRIMH_COMMUNITY_AMBASSADOR',
    event: 'GRIMH_MEETUP_HOSTED_BY_COMMUNITY_AMBASSADOR_OPTION_SUBTITLE',
    group: 'GRIMH_GROUP_HOSTED_BY_COMMUNITY_AMBASSADOR_OPTION_SUBTITLE',
  },
}

interface Props {
  /** The role under which the person can host. */
  attachedAlias: BadgeAlias
  entityType: 'event' | 'group'
  isEditable: boolean
  isChecked: boolean
  onToggleChange: (isChecked: boolean) => void
  rootClassname?: string
}

/** Marks a meetup or a club as part of a community programme. */
export function HostedByToggleOption({
  attachedAlias,
  entityType,
  isEditable,
  isChecked,
  onToggleChange,
  rootClassname,
}: Props) {
  const { t } = useTranslation()
  const { icon, title, [entityType]: subtitle } = OPTIONS[attachedAlias]
  return (
    <LabelledToggle
      className={rootClassname}
      color="success"
      checked={isChecked}
      disabled={!isEditable}
      onionChange={({ detail }) => onToggleChange(detail.checked)}
      customRenderUIText={() => (
        <span className={classNames(styles.option, !isEditable && styles.fixed)}>
          {icon}
          <span className={styles.texts}>
            <UIText variant="h4" weight="bold" color="dark">
              {t(title)}
            </UIText>
            <UIText variant="subtitle2" weight="medium" color="dark">
              {t(subtitle)}
            </UIText>
          </span>
        </span>
      )}
    />
  )
}
