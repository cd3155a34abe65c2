import { type PropsWithChildren, useContext } from 'react'
import { PoiChatContext } from '@/chat/places/PoiChatContext'
import { usePoiChatDrawer } from '@/chat/places/usePoiChatDrawer'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { IsInFrontContext } from '@/core/navigation/page/IsInFrontContext'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useToast } from '@/ui/toasts/ToastContext'

const PoiChatDrawer = lazyPart(() => import('@/chat/places/PoiChatDrawer'))

/**
 * Lets everything on the map and in the list open the chats of places, over the page. While another page is in front, the
 * chat waits below it.
 */
export function PoiChatProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { poiChat, shown, clearPoiChat } = usePoiChatDrawer()
  const isInFront = useContext(IsInFrontContext)
  usePreload(PoiChatDrawer)
  const fail = () => {
    clearPoiChat()
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  }
  return (
    <PoiChatContext value={poiChat}>
      {children}
      {shown && (
        <UIErrorBoundarySilent onError={fail}>
          <PoiChatDrawer {...shown} isOpen={shown.isOpen && isInFront} />
        </UIErrorBoundarySilent>
      )}
    </PoiChatContext>
  )
}
