/** The props of each page of a group's menu. It loads its own data. */
export interface ClubPaneProps {
  clubId: string
  /** Goes back to the menu. */
  close: () => void
  /** Closes the whole menu. */
  closeMenu: () => void
}
