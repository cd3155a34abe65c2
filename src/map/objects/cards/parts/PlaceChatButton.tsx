import { type MouseEvent, useState } from 'react'
import { graphql } from 'react-relay'
import type { PlaceChatButton_me$key } from '@/__generated__/PlaceChatButton_me.graphql'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { PoiChatType } from '@/chat/places/PoiChatType'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { UIButtonProps } from '@/ui/buttons/UIButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import styles from './PlaceChatButton.module.css'
import { useLeaveGameCheck } from './useLeaveGameCheck'

interface Props extends Pick<UIButtonProps, 'color' | 'fill'> {
  mapObjectId: string
  /** The game under which the chat runs. */
  gameShortCode: string
  me: PlaceChatButton_me$key
  /** A reason not to join this chat. With it, people have to confirm that they want to join. */
  objection?: string
}

/** Joins the chat of a place and opens it. Renders nothing if places have no chats. */
export function PlaceChatButton({ mapObjectId, gameShortCode, objection, ...props }: Props) {
  const { me: meRef, ...look } = props
  const { t } = useTranslation()
  const poiChat = usePoiChat()
  const mayAct = useLeaveGameCheck()
  const [isAsking, setIsAsking] = useState(false)
  const [isJoining, setIsJoining] = useState(false)
  const { currentEphemeralChat } = useFragmentData(
    graphql`
      fragment PlaceChatButton_me on User {
        currentEphemeralChat {
          id
        }
      }
    `,
    meRef,
  )
  if (!poiChat) return null

  const join = async () => {
    setIsAsking(false)
    setIsJoining(true)
    const currentEphemeralChatId = currentEphemeralChat?.id
    const isAwaited = await poiChat.joinPoiChat({
      gameShortCode,
      entityType: PoiChatType.POI,
      entityId: mapObjectId,
      currentEphemeralChatId,
    })
    if (isAwaited) poiChat.viewPoiChat(mapObjectId)
    setIsJoining(false)
  }
  const press = (event: MouseEvent) => {
    event.stopPropagation()
    if (!mayAct()) return
    if (objection) setIsAsking(true)
    else return join()
  }
  const stopAsking = () => setIsAsking(false)
  return (
    <>
      <UIAsyncButton color="secondary" {...look} className={styles.button} isBusy={isJoining} onClick={press}>
        {t('CHAT')}
      </UIAsyncButton>
      <UIDialog type="floating-center" isOpen={isAsking} close={stopAsking}>
        <ConfirmationDialogView
          title={objection}
          cancelBtnText={t('JOIN_ANYWAY')}
          onCancel={join}
          confirmBtnText={t('OK')}
          confirmBtnColor="primary"
          onConfirm={stopAsking}
        />
      </UIDialog>
    </>
  )
}
