import { registerPlugin } from '@capacitor/core'

/** An app on the phone that gives people directions. */
export interface NavigationApp {
  id: string
  name: string
}

export interface NavigationPlugin {
  getInstalledApps(): Promise<{ apps: NavigationApp[] }>
  navigate(options: { app: NavigationApp['id']; latitude: number; longitude: number }): Promise<void>
}

export const Navigation = registerPlugin<NavigationPlugin>('Navigation', {
  web: async () => {
    const { NavigationWeb } = await import('./NavigationWeb')
    return new NavigationWeb()
  },
})
