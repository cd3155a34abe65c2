import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './OfficialClubWelcomeView.module.css'

interface Props {
  avatarUrl: string | null | undefined
  title: string
  onClickVisitClub: () => Promise<void>
}

export function OfficialClubWelcomeView({ avatarUrl, title, onClickVisitClub }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.view}>
      <UIAvatar avatarUrl={avatarUrl} name={title} size={120} avatarStyle="square" />
      <UISpacer h={12} />
      <DialogTitle variant="h2">{title}</DialogTitle>
      <UISpacer h={10} />
      <UIText variant="h4" weight="medium" color="dark">
        <Trans
          i18nKey="WELCOME_TO_QUILLMAR"
          values={{ title }}
          components={{ TITLE: <UIText variant="h4" weight="bold" color="primary" /> }}
        />
      </UIText>
      <UISpacer h={20} />
      <UIAsyncButton color="secondary" className={styles.button} onClick={onClickVisitClub}>
        {t('TAKE_ME_THERE')}
      </UIAsyncButton>
    </div>
  )
}
