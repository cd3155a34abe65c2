import type { TeamUpStatus } from '../status/TeamUpFragment'

type HostStep = 'choose a raid' | 'wait for joiners' | 'accept them'

export function chooseHostStep({ queueing, lobby }: Pick<TeamUpStatus, 'queueing' | 'lobby'>): HostStep {
  const status = lobby?.lobbyStatus
  if (queueing || status === 'PENDING_JOINERS' || status === 'SEARCHING') return 'wait for joiners'
  return status === 'PENDING_HOST' && lobby?.mapObject?.mrlGym ? 'accept them' : 'choose a raid'
}
