import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { getSharedImage, setSharedImage } from '@/core/device/sharedImage'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isAtStart } from '@/core/navigation/back/BrowserBackHandler'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { useReturnToGame } from '@/core/navigation/useReturnToGame'
import { useRouter } from '@/core/navigation/useRouter'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { useUploadFailure } from '@/ui/uploads/useUploadFailure'
import { ChannelType } from '../conversation/ChannelType'
import { getConversationPath } from '../share/getConversationPath'
import { RecipientPane } from '../share/RecipientPane'
import { type ShareRecipient, ShareRecipientSource } from '../share/ShareRecipient'
import { ExperienceMediaShareAttachmentPreview } from './ExperienceMediaShareAttachmentPreview'
import { openPhoto } from './openPhoto'
import { SharePhotoMutation } from './SharePhotoMutation'
import { usePhotoUpload } from './usePhotoUpload'

const SOURCES = [ShareRecipientSource.DM, ShareRecipientSource.CLUB]

/** Sends a photo from a game or another app into one conversation. It uploads while the person chooses. */
export function ExperienceMediaSharePageMainContent() {
  const { t } = useTranslation()
  const { showErrorToast, showSuccessToast } = useToast()
  const environment = useRelayEnvironment()
  const { location, navigate } = useRouter()
  const watchPage = useStillOnPageCheck()
  const returnToGame = useReturnToGame()
  const [{ image, upload, refusal }] = useState(() => openPhoto(environment, location.search))
  const { uploaded, hasFailed, retry, finish } = usePhotoUpload(upload)
  const [recipient, setRecipient] = useState<ShareRecipient | null>(null)
  /** Whoever notices a mistake while the photo is still being uploaded can choose somebody else, or nobody. */
  const latestRecipient = useRef(recipient)
  const choose = (chosen: ShareRecipient | null) => {
    latestRecipient.current = chosen
    setRecipient(chosen)
  }

  /** The person has tapped "Send" before the photo was uploaded. Games may close the page, and that would be the end. */
  const [isUploadAwaited, setIsUploadAwaited] = useState(false)
  const wouldLosePhoto = isEmbedded && isUploadAwaited
  const question = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <ConfirmationDialogView
        title={t('PHOTO_MAY_NOT_BE_SENT')}
        confirmBtnText={t('BACK_TO_GAME')}
        onConfirm={returnToGame}
        onConfirmSuccess={controls.close}
        onCancel={controls.close}
      />
    </UIDialog>
  ))

  const reportFailure = useUploadFailure()
  const tellRefusal = useEffectEvent(() => refusal && reportFailure(refusal))
  useEffect(() => void tellRefusal(), [])

  const send = async () => {
    const hasStayed = watchPage()
    setIsUploadAwaited(true)
    const photo = await finish().catch(() => null)
    setIsUploadAwaited(false)
    if (!photo) return showErrorToast(t('ERROR_UPLOADING_POST'))
    const to = latestRecipient.current
    if (!to) return
    try {
      const { channelId } = (await SharePhotoMutation.commit(environment, to.channelId, photo))!
      // By now, another app may have shared the next picture.
      if (getSharedImage() === image) setSharedImage('')
      showSuccessToast(t('SHARED_EXCLAMATION'))
      if (hasStayed()) navigate(getConversationPath({ ...to, channelId }), { replace: true })
    } catch (error) {
      logError('sharePhoto', 'sendPost', 'ExperienceMediaSharePageMainContent', error)
      showErrorToast(t('ERROR_SHARING_POST'))
    }
  }
  const leave = () => {
    if (wouldLosePhoto) question.open()
    else if (isStandalone && !isAtStart()) simulateIonBackEvent()
    else returnToGame()
  }
  const name = recipient?.channelName
  return (
    <>
      <HardwareBackRegistrar
        isActive={wouldLosePhoto}
        priority={HARDWARE_BACK_PRIORITIES.dialogs}
        onHardwareBack={leave}
      />
      <RecipientPane
        sources={SOURCES}
        recipient={recipient}
        setRecipient={choose}
        recipientName={name}
        selectedName={recipient?.channelType === ChannelType.TEXT ? `#${name}` : name}
        canSend={upload !== undefined}
        send={send}
        close={leave}
        renderShareContent={() => (
          <ExperienceMediaShareAttachmentPreview
            url={image ?? uploaded?.quillmarFileUrl}
            isMissing={!upload}
            hasFailed={hasFailed}
            retry={retry}
          />
        )}
      />
      {question.dialog}
    </>
  )
}
