export interface InfoDialogProps {
  isOpen: boolean
  onClose: () => void
}
