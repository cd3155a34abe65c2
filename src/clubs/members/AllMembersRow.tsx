import people from 'ionicons/svg/people.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RowCheckbox } from '@/ui/inputs/RowCheckbox'
import { PictureRow } from '@/ui/lists/PictureRow'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './AllMembersRow.module.css'

interface Props {
  memberCount: number
  isChecked: boolean
  isDisabled: boolean
  onClick: () => void
}

/** The check box that invites the whole club. */
export function AllMembersRow({ memberCount: count, isChecked, isDisabled, onClick }: Props) {
  const { t } = useTranslation()
  const name = t('ALL_MEMBERS')
  return (
    <PictureRow
      className={styles.row}
      picture={<UIAvatar size={56} avatarContent={<UIIcon icon={people} size={32} color="white" />} />}
      name={name}
      details={
        <UIText variant="h5" color="medium">
          {t('MEMBER_COUNT', { count })}
        </UIText>
      }
      end={<RowCheckbox aria-label={name} checked={isChecked} disabled={isDisabled} />}
      isChecked={isChecked}
      isDisabled={isDisabled}
      onClick={() => !isDisabled && onClick()}
    />
  )
}
