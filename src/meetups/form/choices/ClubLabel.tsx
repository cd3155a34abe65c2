import { formatPlaceLabel } from '@/clubs/place/formatPlaceLabel'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import styles from './ClubLabel.module.css'

interface Props {
  name: string
  avatarUrl?: string | null
  memberCount: number
  /** The address as the club's members have typed it. */
  address?: string | null
  place?: {
    readonly cityLongName?: string | null
    readonly stateShortName?: string | null
    readonly countryShortName?: string | null
  } | null
}

/** A club in a list to select from, with its size and location. */
export function ClubLabel({ name, avatarUrl, memberCount: count, address, place }: Props) {
  const { t } = useTranslation()
  const whereabouts = place
    ? formatPlaceLabel(place.cityLongName, place.stateShortName, place.countryShortName)
    : address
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
