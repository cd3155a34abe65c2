import { AppConfig } from '../../config/AppConfig'

/** Opens the creature game, or where it is missing its page in the store. */
export const MRL_DEEPLINK_BASE_URL = AppConfig.get('MRL_APPSFLYER_DEEPLINK_URL')
