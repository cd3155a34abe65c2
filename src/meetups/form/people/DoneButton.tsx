import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIText } from '@/ui/text/UIText'

/** At the end of a header: whom the person has chosen is invited. */
export function DoneButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation()
  return (
    <UIButton fill="clear" size="small" onClick={() => onClick()}>
      <UIText variant="h4" weight="bold" color="primary">
        {t('DONE')}
      </UIText>
    </UIButton>
  )
}
