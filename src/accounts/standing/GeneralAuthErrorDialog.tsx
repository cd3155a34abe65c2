interface Props {
  isOpen: boolean
  close: () => void
  /** The app is not available where the person is. */
  isNotAllowed?: boolean
}

export const GeneralAuthErrorDialog = (_: Props) => null
