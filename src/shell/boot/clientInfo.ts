import { JS_VERSION } from '@/core/config/build'
import { embeddedClientInfo, isEmbedded } from '@/core/host/hostBridge'
import { CLIENT_INFO_HEADER } from '@/core/http/headers'
import { httpClient } from '@/core/http/httpClient'
import { getLanguage } from '@/core/i18n/getLanguage'
import { isStandalone } from '@/core/platform/platform'
import { GameCode } from '@/core/tables/GameCode'
import { toAsciiJson } from '@/core/text/toAsciiJson'

const ClientPlatform = {
  PlatformNative: 'native',
  PlatformWebStandalone: 'web_standalone',
} as const

/** What the backend learns about the client with every request. Inside a game, the host provides it. */
export async function buildClientInfo(): Promise<object> {
  if (isEmbedded) return { ...embeddedClientInfo, QuillmarVersion: JS_VERSION }
  return {
    Game: GameCode.QUILLMAR,
    Language: await getLanguage(),
    Platform: isStandalone ? ClientPlatform.PlatformNative : ClientPlatform.PlatformWebStandalone,
    QuillmarVersion: JS_VERSION,
  }
}

let removeEarlierStep = () => {}

/** Sends the value with every request from now on, in place of an earlier one. */
export function installClientInfoHeader(value: object): void {
  removeEarlierStep()
  // A host may name the player's phone in any letters, but headers hold ASCII only.
  const header = toAsciiJson(value)
  removeEarlierStep = httpClient.addRequestStep(({ headers }) => headers.set(CLIENT_INFO_HEADER, header))
}
