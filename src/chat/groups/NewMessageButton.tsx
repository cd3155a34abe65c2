interface Props {
  /** Slides out of sight. */
  isHidden: boolean
  /** Called when a conversation has begun, before the app goes there. */
  onCreate: () => void
}

/** Floats over the list, and leads to a new conversation. */
export function NewMessageButton(_props: Props) {
  return null
}
