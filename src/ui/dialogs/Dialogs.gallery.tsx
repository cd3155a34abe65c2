import { useState } from 'react'
import { delay } from '@/core/time/timeout'
import { SideBySide } from '../buttons/SideBySide'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { FlareIcon } from '../icons/FlareIcon'
import { UIDialogPane } from '../pages/UIDialogPane'
import { UIText } from '../text/UIText'
import { ConfirmationDialogView } from './ConfirmationDialogView'
import { DialogCard } from './DialogCard'
import { DialogTitle } from './DialogTitle'
import { PlayerGuidelinesDialog } from './PlayerGuidelinesDialog'
import { UIDialog, type UIDialogType } from './UIDialog'
import { useDialog } from './useDialog'

const TYPES: UIDialogType[] = ['floating', 'floating-center', 'drawer']

/** Leaves a club, but fails at the second question. */
function LeaveButton({ type }: { type: UIDialogType }) {
  const [isOpen, setIsOpen] = useState(false)
  const [isSure, setIsSure] = useState(false)
  return (
    <>
      <UIButton onClick={() => setIsOpen(true)}>{type}</UIButton>
      <UIDialog type={type} isOpen={isOpen} close={() => setIsOpen(false)}>
        <ConfirmationDialogView
          title="Leave this club?"
          description="You can come back whenever you like."
          onCancel={() => setIsOpen(false)}
          onConfirm={() => delay(1000)}
          onConfirmSuccess={() => setIsOpen(false)}
          confirmBtnText="Leave"
        >
          <UIButton fill="clear" onClick={() => setIsSure(true)}>
            <UIText weight="medium">Delete it instead</UIText>
          </UIButton>
        </ConfirmationDialogView>
        <UIDialog type="floating-center" isOpen={isSure} close={() => setIsSure(false)}>
          <ConfirmationDialogView
            title="This one always fails"
            onConfirm={() => Promise.reject('The club is gone.')}
            onCancel={() => setIsSure(false)}
          />
        </UIDialog>
      </UIDialog>
    </>
  )
}

const RULES = 'Be kind. Share no addresses of other people. Meet in places where others are, too. '

function Sequence() {
  const [step, setStep] = useState<'rules' | 'welcome'>()
  const close = () => setStep(undefined)
  return (
    <>
      <UIButton onClick={() => setStep('rules')}>Join</UIButton>
      <UIDialog type="floating-center" isOpen={step === 'rules'} close={close}>
        <ConfirmationDialogView
          title="The rules of this club"
          description={RULES.repeat(5)}
          onCancel={close}
          onConfirm={() => setStep('welcome')}
          confirmBtnColor="primary"
          confirmBtnText="Accept"
        />
      </UIDialog>
      <UIDialog type="floating-center" isOpen={step === 'welcome'} close={close}>
        <ConfirmationDialogView title="Welcome to the club!" onCancel={close} cancelBtnText="CLOSE" />
      </UIDialog>
    </>
  )
}

function Guidelines() {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <UIButton onClick={() => setIsOpen(true)}>Write to somebody</UIButton>
      <PlayerGuidelinesDialog
        isOpen={isOpen}
        renderDialogHeader={() => <DialogTitle variant="h2">Start Direct Messaging</DialogTitle>}
        acceptGuidelines={() => delay(1000).then(close)}
        dismissGuidelines={close}
        closeDialog={close}
      />
    </>
  )
}

function Cards() {
  const plain = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <DialogCard
        title="The raid is over"
        buttons={<UIButton onClick={controls.close}>Find another one</UIButton>}
      >
        <UIText color="dark">You were there for 12 minutes.</UIText>
      </DialogCard>
    </UIDialog>
  ))
  const rich = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <DialogCard
        title={
          <>
            <div>
              <FlareIcon width={48} height={48} />
            </div>
            <DialogTitle variant="h2">The lantern festival begins</DialogTitle>
          </>
        }
        buttons={
          <SideBySide>
            <UIButton color="light" onClick={controls.close}>
              Not now
            </UIButton>
            <UIButton onClick={controls.close}>Take me there</UIButton>
          </SideBySide>
        }
      />
    </UIDialog>
  ))
  return (
    <>
      <UIButton onClick={() => plain.open()}>A few words</UIButton>
      <UIButton onClick={() => rich.open()}>A larger title below a picture</UIButton>
      {plain.dialog}
      {rich.dialog}
    </>
  )
}

function PaneWithDialog() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <UIButton onClick={() => setIsOpen(true)}>Settings</UIButton>
      <UIDialogPane isOpen={isOpen} close={() => setIsOpen(false)} headerText="Settings">
        <LeaveButton type="floating-center" />
      </UIDialogPane>
    </>
  )
}

export default function DialogsGallery() {
  return (
    <>
      <Samples name="Each closes by a tap beside it, by Escape and by a back press, and can open another over it">
        {TYPES.map((type) => (
          <LeaveButton key={type} type={type} />
        ))}
      </Samples>
      <Samples name="What stands in a small one">
        <Cards />
      </Samples>
      <Samples name="Two that follow each other">
        <Sequence />
      </Samples>
      <Samples name="One that a tap beside it leaves open">
        <Guidelines />
      </Samples>
      <Samples name="One over a pane">
        <PaneWithDialog />
      </Samples>
    </>
  )
}
