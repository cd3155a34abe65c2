import { JS_VERSION } from '@/core/config/build'
import { embeddedClientInfo, isEmbedded } from '@/core/host/hostBridge'
import { CLIENT_INFO_HEADER } from '@/core/http/headers'
import { httpClient } from '@/core/http/httpClient'
import { getLanguage } from '@/core/i18n/getLanguage'
import { isStandalone } from '@/core/platform/platform'
import { GameCode } from '@/core/tables/GameCode'

const ClientPlatform = {
  PlatformNative: 'native',
  PlatformWebStandalone: 'web_standalone',
} as const

/** What the backend learns about the client with every request. Inside a game, it is the host's own words. */
export async function buildClientInfo(): Promise<object> {
  if (isEmbedded) return { ...embeddedClientInfo, QuillmarVersion: JS_VERSION }
  return {
    Game: GameCode.QUILLMAR,
    Language: await getLanguage(),
    Platform: isStandalone ? ClientPlatform.PlatformNative : ClientPlatform.PlatformWebStandalone,
    QuillmarVersion: JS_VERSION,
  }
}

/** Headers hold no letters beyond Latin-1, and a host may name a player's phone. JSON has escapes for them. */
const toHeader = (value: object): string =>
  JSON.stringify(value).replace(
    /[^ -~]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )

let removeEarlierStep = () => {}

/** Sends the value with every request from now on, in place of an earlier one. */
export function installClientInfoHeader(value: object): void {
  removeEarlierStep()
  const header = toHeader(value)
  removeEarlierStep = httpClient.addRequestStep(({ headers }) => headers.set(CLIENT_INFO_HEADER, header))
}
