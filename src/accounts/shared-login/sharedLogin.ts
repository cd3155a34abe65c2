import type { SharedLoginToken, SharedLoginValidation } from './SharedLoginToken'

/** Null when no game has left a login on the phone. */
export const getSharedLoginToken = async (): Promise<SharedLoginToken | null> => null

export const validateSharedLoginToken = async (_token: SharedLoginToken): Promise<SharedLoginValidation> => ({
  validToken: false,
  jolAccountId: '',
  hasQuillmarAccount: false,
})

/** Signs in with the game's login. Rejects when the backend refuses or gives no session token. */
export const loginWithSharedLoginToken = async (_token: SharedLoginToken): Promise<{ token: string }> => {
  throw new Error('No shared login')
}
