interface Props {
  isOpen: boolean
  close: () => void
  reasons: string[]
  allowAppeal: boolean
}

export const PermanentBanDialog = (_: Props) => null
