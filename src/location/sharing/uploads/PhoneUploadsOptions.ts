import type { DevicePosition } from '../../position/CurrentLocationContext'

export interface PhoneUploadsOptions {
  /** The phone shows these two while it follows the person in the background. */
  backgroundTitle: string
  backgroundMessage: string
  /** iOS only reports where the person is, and the page tells the backend. Android does that by itself. */
  onPosition(coords: DevicePosition['coords']): void
  /** Called if the phone can't do it after all, or isn't allowed to. */
  onFailure(): void
}
