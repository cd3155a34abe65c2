import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import sheet from '../MapWithSheet.module.css'

interface Props {
  /** Nobody is on the map any more. */
  hasEnded: boolean
}

/** Below a map with other people, while the person does not share their own location: says only when it is over. */
export function OthersSheet({ hasEnded }: Props) {
  const { t } = useTranslation()
  return (
    <div className={hasEnded ? sheet.sheet : sheet.hidden}>
      <DialogTitle>{t(hasEnded ? 'SHARING_ENDED' : 'VIEW_LIVE_LOCATION')}</DialogTitle>
    </div>
  )
}
