/** Somebody who can be invited. */
export interface PickerUser {
  id: string
  /** The display name. */
  name: string
  avatarUrl?: string | null
  username?: string | null
}
