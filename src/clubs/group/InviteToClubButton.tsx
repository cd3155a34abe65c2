import add from 'ionicons/svg/person-add.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton, type UIButtonProps } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'

export const InviteToClubButton = (props: UIButtonProps) => {
  const { t } = useTranslation()
  return (
    <UIButton fill="outline" color="dark" size="small" {...props}>
      <UIIcon icon={add} size={13} slot="start" />
      <UIText variant="h5" weight="bold">
        {t('INVITE')}
      </UIText>
    </UIButton>
  )
}
