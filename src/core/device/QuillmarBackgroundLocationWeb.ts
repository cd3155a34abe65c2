import { WebPlugin } from '@capacitor/core'
import type { QuillmarBackgroundLocationPlugin } from './QuillmarBackgroundLocation'

/** Only the phone app can follow its location in the background. */
export class QuillmarBackgroundLocationWeb extends WebPlugin implements QuillmarBackgroundLocationPlugin {
  async checkPermissions() {
    return { backgroundLocation: 'denied' } as const
  }
  async requestPermissions() {
    return { backgroundLocation: 'denied' } as const
  }
  async configure() {}
  async updatePreferences() {}
  async startListener() {}
  async stopListener() {}
  async startActiveShare() {}
  async stopActiveShare() {}
  async addGeofence() {}
  async removeGeofence() {}
  async removeAllGeofences() {}
  async refreshAllGeofences() {}
  async debugForceTriggerAllEntryEvents() {}
}
