import type { DevicePosition } from '../../position/CurrentLocationContext'

export interface PhoneUploadsOptions {
  /** The phone shows these two while it follows the person in the background. */
  backgroundTitle: string
  backgroundMessage: string
  /** iOS only says where the person is, and the page tells the backend. Android does that by itself. */
  onPosition(coords: DevicePosition['coords']): void
  /** The phone can't do it after all, or may not. */
  onFailure(): void
}
