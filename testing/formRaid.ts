import type { Backend } from '../backend/createBackend'
import type { RaidLobbyStatus } from '../backend/raids/team-up/RaidLobby'

export const RAID_GYM = 'mrl-gym-12800-8516-1'

/**
 * Brings people together for a raid at a gym on the first map. By default they are already playing. Returns their
 * lobby's id.
 */
export function formRaid(
  { control }: Backend,
  host: string,
  joiners: string[],
  status?: RaidLobbyStatus,
): string {
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()
  const raid = {
    bossName: 'Fennoc',
    rating: 5,
    startTime: inMinutes(-30),
    hatchTime: inMinutes(-10),
    endTime: inMinutes(60),
  }
  control.changeMapObject(RAID_GYM, { mrlGym: { raid } })
  return control.formRaidLobby({ gym: RAID_GYM, host, joiners, status })
}
