import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIText } from '@/ui/text/UIText'
import { TeamUpScreen } from '../TeamUpScreen'

interface Props {
  step: number
  header: string
  subtitle: string
  /** It can take a while, so people may do something else meanwhile. */
  isLong?: boolean
  /** Only for a host: the gym of the raid. */
  hostedGymId?: string
  /** Where it is missing, people can't leave. */
  leave?: () => Promise<void>
}

/** Somebody waits for the others. */
export function TeamUpQueueScreen({ step, header, subtitle, leave }: Props) {
  const { t } = useTranslation()
  return (
    <TeamUpScreen step={step}>
      <DialogTitle>{header}</DialogTitle>
      <UIText>{subtitle}</UIText>
      {leave && <UIAsyncButton onClick={leave}>{t('LEAVE')}</UIAsyncButton>}
    </TeamUpScreen>
  )
}
