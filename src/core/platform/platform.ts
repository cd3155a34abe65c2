import { Capacitor } from '@capacitor/core'
import { isEmbedded } from '../host/hostBridge'

const platform = Capacitor.getPlatform()

/** The phone app on iOS. */
export const isIOS = !isEmbedded && platform === 'ios'

/** The phone app on Android. */
export const isAndroid = !isEmbedded && platform === 'android'

/** The phone app. */
export const isStandalone = isIOS || isAndroid

export const isWebOrEmbedded = isEmbedded || platform === 'web'

/** The web site. */
export const isPlainWeb = isWebOrEmbedded && !isEmbedded
