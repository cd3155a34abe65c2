import { UIDialog } from '../../dialogs/UIDialog'
import type { InfoDialogProps } from './InfoDialogProps'

export const GrimhAmbassadorInfoDialog = ({ isOpen, onClose }: InfoDialogProps) => (
  <UIDialog type="floating-center" isOpen={isOpen} close={onClose}>
    {null}
  </UIDialog>
)
