import type { SplashScreenPlugin } from '@capacitor/splash-screen'
import type { Simulated } from '../Phone'

export const SplashScreen = () => ({ show: () => {}, hide: () => {} }) satisfies Simulated<SplashScreenPlugin>
