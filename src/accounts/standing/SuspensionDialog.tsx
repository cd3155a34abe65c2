interface Props {
  isOpen: boolean
  close: () => void
  suspensionExpirationInMs: number
  reasons: string[]
  allowAppeal: boolean
}

export const SuspensionDialog = (_: Props) => null
