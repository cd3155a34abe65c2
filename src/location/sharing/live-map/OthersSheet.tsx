import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import sheet from '../MapWithSheet.module.css'

interface Props {
  /** True once nobody is left on the map. */
  hasEnded: boolean
}

/**
 * Below a map of other people while the person doesn't share their own location. Visible only once the sharing has
 * ended.
 */
export function OthersSheet({ hasEnded }: Props) {
  const { t } = useTranslation()
  return (
    <div role="status" className={hasEnded ? sheet.sheet : sheet.hidden}>
      <DialogTitle>{t(hasEnded ? 'SHARING_ENDED' : 'VIEW_LIVE_LOCATION')}</DialogTitle>
    </div>
  )
}
