import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'

/** The button in the header that confirms whom the person has selected. */
export function DoneButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation()
  return (
    <UIButton fill="clear" size="small" onClick={() => onClick()}>
      {t('DONE')}
    </UIButton>
  )
}
