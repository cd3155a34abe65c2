import { AppConfig } from '../../config/AppConfig'

/** Opens Morletta, or its page in the store when the game is not installed. */
export const MRL_DEEPLINK_BASE_URL = AppConfig.get('MRL_APPSFLYER_DEEPLINK_URL')
