import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './DeleteAccountStep.module.css'

export interface DeletedPerson {
  readonly username: string | null | undefined
  readonly displayName: string | null | undefined
  readonly avatarUrl: string | null | undefined
}

interface Props {
  me: DeletedPerson
  onContinue: () => void
  onBack: () => void
}

/** Shows which account is going to be deleted. */
export function DeleteAccountPromptStep({ me, onContinue, onBack }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.step}>
      <div className={styles.text}>
        <UIAvatar avatarUrl={me.avatarUrl} name={me.displayName} size={120} allowRandomBgColor />
        <UISpacer h={12} />
        <UIText variant="h3" weight="bold" color="dark">
          {me.displayName}
        </UIText>
        <UISpacer h={4} />
        <UIText color="dark">@{me.username}</UIText>
        <UISpacer h={48} />
        <DialogTitle>{t('DELETE_ACCOUNT_PROMPT')}</DialogTitle>
        <UISpacer h={20} />
        <UIText color="dark">{t('DELETE_ACCOUNT_ADDITIONAL_STEPS_DESCRIPTION')}</UIText>
      </div>
      <div className={styles.buttons}>
        <UIButton color="danger" expand="block" onClick={onContinue}>
          {t('CONTINUE')}
        </UIButton>
        <UIButton color="light" expand="block" onClick={onBack}>
          {t('BACK')}
        </UIButton>
      </div>
    </div>
  )
}
