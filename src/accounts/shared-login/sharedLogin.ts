import { registerPlugin } from '@capacitor/core'
import { Device } from '@capacitor/device'
import { AppConfig } from '@/core/config/AppConfig'
import { ApiEndpoints } from '@/core/http/ApiEndpoints'
import { httpGet } from '@/core/http/httpClient'
import { isIOS } from '@/core/platform/platform'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { getGameName } from '@/core/tables/games'
import { mergeQuery } from '@/core/url/query'
import type { SharedLoginToken, SharedLoginValidation } from './SharedLoginToken'

const SharedLogin = registerPlugin<{
  /** The token is JSON, or empty when none of these apps has left one. */
  getLoginToken(options: { providerIds: string[] }): Promise<{ token?: string }>
}>('SharedLogin')

const PROVIDERS = ['google', 'facebook', 'apple']

/** Test builds for iPhones can set their own identifier. */
async function getDeviceId(): Promise<string> {
  const mockId = isIOS && AppConfig.get('QUILLMAR_APP_MOCK_DEVICE_ID')
  return mockId || (await Device.getId()).identifier
}

/** What both requests say: whose login it is, and on which device. */
const identify = async ({ RawLoginTokenBase64 }: SharedLoginToken) => ({
  token: atob(RawLoginTokenBase64),
  deviceId: await getDeviceId(),
})

/** Null when no game has left a login on the phone. */
export async function getSharedLoginToken(): Promise<SharedLoginToken | null> {
  const providerIds = AppConfig.get('QUILLMAR_APP_SHARED_LOGIN_APP_IDS').match(/[^,\s]+/g) ?? []
  const { token } = await SharedLogin.getLoginToken({ providerIds })
  return token ? JSON.parse(token) : null
}

export async function validateSharedLoginToken(token: SharedLoginToken): Promise<SharedLoginValidation> {
  if (!PROVIDERS.includes(token.AuthProviderId)) {
    return { validToken: false, jolAccountId: '', hasQuillmarAccount: false }
  }
  return httpGet(`${ApiEndpoints.get('sharedLoginValidate')}?${mergeQuery(await identify(token))}`)
}

/** Signs in with the game's login. Rejects when the backend refuses or gives no session token. */
export async function loginWithSharedLoginToken(token: SharedLoginToken): Promise<{ token: string }> {
  const query = mergeQuery({
    ...(await identify(token)),
    email: token.AccountName,
    birthday: String(OnboardingStore.get('initialLaunchBirthday') ?? null),
  })
  const response = await httpGet<{ token?: string }>(`${ApiEndpoints.get('sharedLoginLogin')}?${query}`)
  if (!response.token) throw new Error('The shared login has brought no session')
  return { token: response.token }
}

/** Empty for a game that the app does not know. */
export const getSharedLoginTokenGame = ({ CreatedByAppKey }: SharedLoginToken): string =>
  getGameName(CreatedByAppKey)
