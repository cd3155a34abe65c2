import { type ComponentProps, useState } from 'react'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { ConfirmationDialogView, type ConfirmationDialogViewProps } from '../dialogs/ConfirmationDialogView'
import { UIDialog } from '../dialogs/UIDialog'

interface Props extends Omit<ComponentProps<typeof UIAsyncButton>, 'onClick'> {
  confirmationDialogProps: Omit<ConfirmationDialogViewProps, 'onCancel'>
  dialogClassName?: string
}

/** A button that asks before it acts. The dialog stays open when the action fails. */
export function ButtonWithConfirmation({ confirmationDialogProps, dialogClassName, ...buttonProps }: Props) {
  const [isDialogOpen, setIsDialogOpen] = useState(false)
  const close = () => setIsDialogOpen(false)

  const confirm = async () => {
    await confirmationDialogProps.onConfirm?.()
    close()
  }

  return (
    <>
      <UIAsyncButton {...buttonProps} onClick={() => setIsDialogOpen(true)} />
      <UIDialog type="floating-center" isOpen={isDialogOpen} close={close} contentClassName={dialogClassName}>
        <ConfirmationDialogView {...confirmationDialogProps} onCancel={close} onConfirm={confirm} />
      </UIDialog>
    </>
  )
}
