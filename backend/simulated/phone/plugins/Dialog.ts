import type { Phone } from '../Phone'

export const Dialog = ({ state }: Phone) => ({
  alert: () => {},
  confirm: () => ({ value: state.choice === 'confirm' }),
})
