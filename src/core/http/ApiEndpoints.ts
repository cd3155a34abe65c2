import { AppConfig } from '@/core/config/AppConfig'

const PATHS = {
  graphql: '/graphql',
  public: '/public/graphql',
  googleAuthCallback: '/auth/google/callback',
  facebookAuthStandaloneCallback: '/auth/facebook/standalone_callback',
  appleAuthCallback: '/auth/apple/callback',
  appleAuthIosCallback: '/auth/apple/code_callback',
  sharedLoginValidate: '/auth/shared_login/validate',
  sharedLoginLogin: '/auth/shared_login/login',
}

export type ApiEndpoint = keyof typeof PATHS

/** The full addresses of the backend's endpoints. */
export const ApiEndpoints = {
  get: (name: ApiEndpoint): string => AppConfig.get('QUILLMAR_APP_WWW_URL') + PATHS[name],
}
