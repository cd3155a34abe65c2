import { JS_VERSION } from '../config/build'
import { embeddedClientInfo, isEmbedded } from '../host/hostBridge'
import { getAddressLanguage } from '../i18n/getAddressLanguage'
import { GameCode } from '../tables/GameCode'

/** What every request tells the backend about the client: what a game says about itself, or that this is a browser. */
export const getWebClientInfo = (): object => ({
  ...(isEmbedded
    ? embeddedClientInfo
    : { Game: GameCode.QUILLMAR, Language: getAddressLanguage(), Platform: 'web_standalone' }),
  QuillmarVersion: JS_VERSION,
})
