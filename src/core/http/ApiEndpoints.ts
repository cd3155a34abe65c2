import { AppConfig } from '../config/AppConfig'

const SIGN_IN_PATHS = {
  googleAuthCallback: '/auth/google/callback',
  facebookAuthStandaloneCallback: '/auth/facebook/standalone_callback',
  appleAuthCallback: '/auth/apple/callback',
  appleAuthIosCallback: '/auth/apple/code_callback',
  sharedLoginValidate: '/auth/shared_login/validate',
  sharedLoginLogin: '/auth/shared_login/login',
}

const PATHS = { graphql: '/graphql', public: '/public/graphql', ...SIGN_IN_PATHS }

export type ApiEndpoint = keyof typeof PATHS

/** The full addresses of the backend's endpoints. */
export const ApiEndpoints = {
  get: (name: ApiEndpoint): string => AppConfig.get('QUILLMAR_APP_WWW_URL') + PATHS[name],
}

/** Whether an address signs somebody in, rather than renewing or using a session. */
export const isSignIn = (address: string): boolean =>
  Object.values(SIGN_IN_PATHS).some((path) => new URL(address).pathname.endsWith(path))
