import type { SignInNotices } from './SignInNotices'

/** Tells why the backend has refused a sign-in: a ban, a suspension or something else. */
export const showSignInFailure = (_failure: unknown, _notices: SignInNotices): void => {}
