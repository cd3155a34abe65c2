import { SimulatedError } from '../../arrangedAnswer'
import type { Phone } from '../Phone'

export function OAuth({ platform, state }: Phone) {
  /** Who has signed in with each provider. Until they sign out, it takes the same account again without asking. */
  const accounts = new Map<string, string>()
  return {
    signIn({ provider }: { provider: string }) {
      if (state.signIn === 'error') throw new SimulatedError('The sign-in failed.')
      if (state.signIn === 'cancel') {
        throw new SimulatedError(platform === 'ios' ? 'Authorization error 1001.' : 'The user canceled.')
      }
      const account = accounts.get(provider) ?? state.signInAs
      accounts.set(provider, account)
      return { authCode: ['simulated', provider, 'code', account].filter(Boolean).join('-') }
    },
    signOut: () => accounts.clear(),
  }
}
