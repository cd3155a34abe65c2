import { getClubArea } from '@/clubs/place/getClubArea'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './ClubLabel.module.css'

type Props = Parameters<typeof getClubArea>[0] & {
  name: string
  avatarUrl?: string | null
  memberCount: number
}

/** A club in a list to select from, with its size and location. */
export function ClubLabel({ name, avatarUrl, memberCount: count, ...club }: Props) {
  const { t } = useTranslation()
  const whereabouts = getClubArea(club)
  return (
    <span className={styles.club}>
      <UIAvatar avatarUrl={avatarUrl} name={name} size={40} avatarStyle="square" textColor="white" />
      <span className={styles.texts}>
        <UIText variant="h4" weight="bold" color="dark">
          {name}
        </UIText>
        <UIText variant="h5" color="medium">
          {t('MEMBER_COUNT', { count })}
          {whereabouts && ` • ${whereabouts}`}
        </UIText>
      </span>
    </span>
  )
}
