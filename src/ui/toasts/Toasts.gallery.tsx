import { useState } from 'react'
import { GameCode } from '@/core/tables/GameCode'
import { GAMES } from '@/core/tables/games'
import { UIButton } from '../buttons/UIButton'
import { ConfirmationDialogView } from '../dialogs/ConfirmationDialogView'
import { UIDialog } from '../dialogs/UIDialog'
import { Samples } from '../gallery/Samples'
import { type ToastIcon, useToast } from './ToastContext'

const ICONS: ToastIcon[] = [
  'default',
  'noFire',
  'walking',
  'chatFilled',
  'checkMark',
  'badge',
  'ban',
  'mapPin',
  'none',
]

const LONG_TEXT =
  'Nobody has checked in at the fountain in the old town yet. Be the first one there and light the fire for all the others.'

export default function ToastsGallery() {
  const { showErrorToast, showSuccessToast, showFeedbackToast, showMessageToast } = useToast()
  const [isDialogOpen, setIsDialogOpen] = useState(false)
  const { gameName, logoUrl } = GAMES[GameCode.MRL]!
  return (
    <>
      <Samples name="One at a time; a tap or a drag closes them">
        <UIButton onClick={() => showErrorToast('That did not work.')}>error</UIButton>
        <UIButton onClick={() => showErrorToast('That did not work.', true)}>error, throttled</UIButton>
        <UIButton onClick={() => showSuccessToast('Saved')}>success</UIButton>
        <UIButton onClick={() => showSuccessToast(LONG_TEXT)}>long text</UIButton>
        <UIButton
          onClick={() =>
            showMessageToast({
              srcText: gameName,
              srcImage: logoUrl,
              headerText: 'A raid begins',
              messageText: 'Tap to go back to the game.',
              onClick: () => showFeedbackToast('Tapped'),
              onDismiss: () => showFeedbackToast('Dismissed'),
            })
          }
        >
          message
        </UIButton>
        <UIButton onClick={() => setIsDialogOpen(true)}>over a dialog</UIButton>
      </Samples>
      <Samples name="Feedback">
        {ICONS.map((icon) => (
          <UIButton
            key={icon}
            color="dark"
            onClick={() => showFeedbackToast('You are here', icon, icon === 'none')}
          >
            {icon}
          </UIButton>
        ))}
      </Samples>
      <UIDialog type="drawer" isOpen={isDialogOpen} close={() => setIsDialogOpen(false)}>
        <ConfirmationDialogView
          title="Toasts stay within reach"
          onCancel={() => setIsDialogOpen(false)}
          onConfirm={() => showErrorToast('That did not work.')}
        />
      </UIDialog>
    </>
  )
}
