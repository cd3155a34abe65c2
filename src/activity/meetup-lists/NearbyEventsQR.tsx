interface Props {
  realityChannelId: string
  sources: readonly { readonly name: string; readonly dropTypes?: readonly string[] | null }[]
  onBeforeAction?: () => void
}

/** The channel's meetups around the person. */
export default function NearbyEventsQR(_props: Props) {
  return null
}
