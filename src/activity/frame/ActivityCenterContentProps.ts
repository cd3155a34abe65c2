/** What the list shows of a channel below its picture. */
export interface ActivityCenterContentProps {
  realityChannelId: string
  /** The code of the channel's game; empty for none. */
  game: string
  sources: readonly { readonly name: string; readonly dropTypes?: readonly string[] | null }[]
}
