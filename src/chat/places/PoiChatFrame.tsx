import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { UIPane } from '@/ui/pages/UIPane'
import { usePoiChat } from './PoiChatContext'

interface Props {
  /** Offered after a failure, which is then shown in place of the spinner. */
  retry?: () => unknown
  /** Shown in place of both. */
  children?: ReactNode
}

/** Stands in for the chat of a place until that has loaded. The chat has a header of its own. */
export function PoiChatFrame({ retry, children }: Props) {
  const { t } = useTranslation()
  const { hidePoiChat } = usePoiChat()!
  const fallback = retry ? (
    <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={retry} />
  ) : (
    <UIDelayedSpinner />
  )
  return (
    <UIPane
      title={t('CHAT')}
      renderHeaderStart={() => <HeaderCloseButton onClick={hidePoiChat} />}
      headerFlat
      respectSafeArea={false}
      scrollable={false}
    >
      {children ?? fallback}
    </UIPane>
  )
}
