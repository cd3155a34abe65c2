import { PlayedError } from '../../arrangedAnswer'
import type { Phone } from '../Phone'

export const OAuth = ({ platform, state }: Phone) => ({
  signIn: ({ provider }: { provider: string }) => {
    if (state.signIn === 'error') throw new PlayedError('The sign-in failed.')
    if (state.signIn === 'cancel') {
      throw new PlayedError(platform === 'ios' ? 'Authorization error 1001.' : 'The user canceled.')
    }
    return { authCode: ['played', provider, 'code', state.signInAs].filter(Boolean).join('-') }
  },
  signOut: () => {},
})
