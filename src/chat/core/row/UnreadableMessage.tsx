import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'

/** In place of what a message says, if its sender's app has written nothing that can be drawn. */
export function UnreadableMessage() {
  const { t } = useTranslation()
  return (
    <UIText variant="subtitle2" color="medium">
      {t('SORRY_THIS_MESSAGE_COULD_NOT_BE_RENDERED')}
    </UIText>
  )
}
