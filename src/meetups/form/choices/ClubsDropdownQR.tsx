import type { FormClub } from './FormClub'

interface Props {
  /** The id of the chosen one. */
  selectedClub: string | undefined
  selectClub: (club: FormClub | null) => void
}

/** Chooses which of the person's clubs holds a meetup. */
export function ClubsDropdownQR(_props: Props) {
  return null
}
