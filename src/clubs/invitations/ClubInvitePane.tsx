interface Props {
  clubId: string
  close: () => void
}

/** Invites people to a group, or whole groups to a public one. It brings its own header. */
export default function ClubInvitePane(_props: Props) {
  return null
}
