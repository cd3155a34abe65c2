import type { Phone } from '../Phone'

export function Network({ state, emit, onArranged }: Phone) {
  const getStatus = () => ({
    connected: state.connectionType !== 'none',
    connectionType: state.connectionType,
  })
  onArranged('connectionType', () => emit('Network.networkStatusChange', getStatus()))

  return { getStatus }
}
