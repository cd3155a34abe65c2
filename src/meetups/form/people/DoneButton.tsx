import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'

/** At the end of a header: whom the person has chosen is invited. */
export function DoneButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation()
  return (
    <UIButton fill="clear" size="small" onClick={() => onClick()}>
      {t('DONE')}
    </UIButton>
  )
}
