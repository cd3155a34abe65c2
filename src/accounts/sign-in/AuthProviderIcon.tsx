interface Props {
  /** "google", "facebook" or "apple"; nothing shows for others. */
  provider: string
  /** On a button of the provider's colour, or on its own. */
  mode: 'button' | 'normal'
  className?: string
}

export const AuthProviderIcon = (_: Props) => null
