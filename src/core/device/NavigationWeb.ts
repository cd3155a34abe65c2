import { WebPlugin } from '@capacitor/core'
import type { NavigationPlugin } from './Navigation'

export class NavigationWeb extends WebPlugin implements NavigationPlugin {
  async getInstalledApps() {
    return { apps: [] }
  }
  async navigate() {}
}
