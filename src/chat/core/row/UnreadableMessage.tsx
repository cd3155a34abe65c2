import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'

/** Shown in place of a message's content if its sender's app has written nothing that can be drawn. */
export function UnreadableMessage() {
  const { t } = useTranslation()
  return (
    <UIText variant="subtitle2" color="medium">
      {t('SORRY_THIS_MESSAGE_COULD_NOT_BE_RENDERED')}
    </UIText>
  )
}
