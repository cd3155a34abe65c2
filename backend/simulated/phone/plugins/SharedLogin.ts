import type { Phone } from '../Phone'

/** The login that a game has left on the phone. The raw tokens tell the backend whose it is. */
export const SharedLogin = ({ state }: Phone) => ({
  getLoginToken: () => {
    if (state.sharedLogin === 'none') return { token: '' }
    const person = state.sharedLogin === 'new' ? 'new' : 'known'
    const token = {
      AuthProviderId: 'google',
      RawLoginTokenBase64: btoa(`simulated-${person}-player`),
      AccountName: `${person}@players.example`,
      CreatedByAppKey: state.sharedLogin === 'unknown game' ? 'unheard' : 'mrl',
    }
    return { token: JSON.stringify(token) }
  },
})
