import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { ErrorPanel } from '../errors/ErrorPanel'
import { UIDelayedSpinner } from '../errors/UIDelayedSpinner'
import { UINavPane } from '../slides/UINavPane'

interface Props {
  title: TextKey
  /** Shows a message instead of the spinner. */
  hasFailed?: boolean
  /** Offered after a failure. */
  reload?: () => void
}

/** Stands in for a pane with its own header until that has loaded. Its back button works like the phone's own. */
export function PaneFrame({ title, hasFailed = false, reload }: Props) {
  const { t } = useTranslation()
  return (
    <UINavPane title={t(title)} onClickBack={simulateIonBackEvent} scrollable={false}>
      {hasFailed ? (
        <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={reload} />
      ) : (
        <UIDelayedSpinner />
      )}
    </UINavPane>
  )
}
