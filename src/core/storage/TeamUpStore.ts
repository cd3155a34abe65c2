import { BaseStorage } from './BaseStorage'

class TeamUpStorage extends BaseStorage<{ teamUpFunnelId: string }> {
  getFunnelId = () => this.get('teamUpFunnelId')
  refreshFunnelId = () => this.set('teamUpFunnelId', crypto.randomUUID())
}

/** The id that ties the analytics of one team-up attempt together. */
export const TeamUpStore = new TeamUpStorage('TeamUpStore', { teamUpFunnelId: '' })
