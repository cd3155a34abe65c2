import { SimulatedError } from '../../arrangedAnswer'
import type { Phone } from '../Phone'

export const OAuth = ({ platform, state }: Phone) => ({
  signIn: ({ provider }: { provider: string }) => {
    if (state.signIn === 'error') throw new SimulatedError('The sign-in failed.')
    if (state.signIn === 'cancel') {
      throw new SimulatedError(platform === 'ios' ? 'Authorization error 1001.' : 'The user canceled.')
    }
    return { authCode: ['simulated', provider, 'code', state.signInAs].filter(Boolean).join('-') }
  },
  signOut: () => {},
})
