/** The props of the content below the channel's picture in the list. */
export interface ActivityCenterContentProps {
  realityChannelId: string
  /** The code of the channel's game; empty for none. */
  game: string
  sources: readonly { readonly name: string; readonly dropTypes?: readonly string[] | null }[]
}
