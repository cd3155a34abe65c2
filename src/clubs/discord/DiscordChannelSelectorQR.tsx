interface Props {
  clubId: string
  /** None for the club's usual one. */
  currentChannelId: string | undefined
  setCurrentChannelId: (id: string | null) => void
}

/** Chooses where a meetup is told on the club's chat server. Without such a server, nothing shows. */
export function DiscordChannelSelectorQR(_props: Props) {
  return null
}
