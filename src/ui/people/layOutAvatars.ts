interface Room {
  /** The width of the whole list. This and the next two are in px. */
  width: number
  avatarSize: number
  spaceBetween: number
  numberOfRows: number
  /** How many people the list stands for, and how many of them it could draw. */
  total: number
  known: number
  hasEndAdornment: boolean
}

/** How many avatars fit, and how many people are left for the counter. */
export function layOutAvatars(room: Room): { shown: number; hidden: number } {
  const { width, avatarSize, spaceBetween, total, known } = room
  if (width < avatarSize) return { shown: 0, hidden: 0 }
  const perRow = Math.floor((width + spaceBetween) / (avatarSize + spaceBetween))
  const places = room.numberOfRows * perRow - (room.hasEndAdornment ? 1 : 0)
  const shown = Math.min(known, places)
  if (total <= shown) return { shown, hidden: 0 }
  // The counter takes a place, too.
  const besideCounter = Math.max(0, Math.min(known, places - 1))
  return { shown: besideCounter, hidden: total - besideCounter }
}
