import type { SplashScreenPlugin } from '@capacitor/splash-screen'
import type { Played } from '../Phone'

export const SplashScreen = () => ({ show: () => {}, hide: () => {} }) satisfies Played<SplashScreenPlugin>
