import { JS_VERSION } from '@/core/config/build'
import { CLIENT_INFO_HEADER } from '@/core/http/headers'
import { httpClient } from '@/core/http/httpClient'
import { getWebClientInfo } from '@/core/http/webClientInfo'
import { getLanguage } from '@/core/i18n/getLanguage'
import { isStandalone } from '@/core/platform/platform'
import { GameCode } from '@/core/tables/GameCode'
import { toAsciiJson } from '@/core/text/toAsciiJson'

/** What every request tells the backend about the client. Inside a game, the host provides it. */
export async function buildClientInfo(): Promise<object> {
  if (!isStandalone) return getWebClientInfo()
  return {
    Game: GameCode.QUILLMAR,
    Language: await getLanguage(),
    Platform: 'native',
    QuillmarVersion: JS_VERSION,
  }
}

let removeEarlierStep = () => {}

/** Sends the value with every request from now on, in place of an earlier one. */
export function installClientInfoHeader(value: object): void {
  removeEarlierStep()
  // The host may name the player's phone in any characters, but headers can only hold ASCII.
  const header = toAsciiJson(value)
  removeEarlierStep = httpClient.addRequestStep(({ headers }) => headers.set(CLIENT_INFO_HEADER, header))
}
