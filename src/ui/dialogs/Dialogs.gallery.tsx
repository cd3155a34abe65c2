import { useState } from 'react'
import { delay } from '@/core/time/timeout'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import { ConfirmationDialogView } from './ConfirmationDialogView'
import { UIDialog, type UIDialogType } from './UIDialog'

const TYPES: UIDialogType[] = ['floating', 'floating-center', 'drawer']

export default function DialogsGallery() {
  const [open, setOpen] = useState<UIDialogType | 'second'>()
  const [isSecondOpen, setIsSecondOpen] = useState(false)
  const close = () => setOpen(undefined)
  return (
    <Samples name="Each closes by a tap beside it, by Escape and by a back press">
      {TYPES.map((type) => (
        <div key={type}>
          <UIButton onClick={() => setOpen(type)}>{type}</UIButton>
          <UIDialog type={type} isOpen={open === type} close={close}>
            <ConfirmationDialogView
              title="Leave this club?"
              description="You can come back whenever you like."
              onCancel={close}
              onConfirm={() => delay(1000)}
              onConfirmSuccess={close}
              confirmBtnText="Leave"
            >
              <UIButton fill="clear" onClick={() => setIsSecondOpen(true)}>
                <UIText weight="medium">Another dialog</UIText>
              </UIButton>
            </ConfirmationDialogView>
          </UIDialog>
        </div>
      ))}
      <UIDialog type="floating-center" isOpen={isSecondOpen} close={() => setIsSecondOpen(false)}>
        <ConfirmationDialogView
          title="This one always fails"
          onConfirm={() => Promise.reject('The club is gone.')}
          onCancel={() => setIsSecondOpen(false)}
        />
      </UIDialog>
    </Samples>
  )
}
