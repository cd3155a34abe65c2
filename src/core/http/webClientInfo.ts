import { JS_VERSION } from '../config/build'
import { embeddedClientInfo, isEmbedded } from '../host/hostBridge'
import { getAddressLanguage } from '../i18n/getAddressLanguage'
import { GameCode } from '../tables/GameCode'

/** What the backend learns with every request about a client in a browser or in a game, which says it itself. */
export const getWebClientInfo = (): object => ({
  ...(isEmbedded
    ? embeddedClientInfo
    : { Game: GameCode.QUILLMAR, Language: getAddressLanguage(), Platform: 'web_standalone' }),
  QuillmarVersion: JS_VERSION,
})
