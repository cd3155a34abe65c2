import { findObject } from '../../map/objects/findObjects'
import { createSnapshot } from '../createSnapshot'
import { createPhoto, type Line } from './createMessages'

const MINUTE_MS = 60_000

const share = (senderId: string, mapObjectSnapshot: unknown): Omit<Line, 'time'> => ({
  senderId,
  messageType: 'map-object-share',
  metadata: { mapObjectSnapshot },
})

const find = (id: string) =>
  createSnapshot(findObject({ known: new Map(), placed: new Map(), crowd: null }, id)!)

const gigantic = (powerspot: Record<string, unknown>) => {
  const mrlPowerspot = Object(powerspot.mrlPowerspot)
  const maxBattle = { ...mrlPowerspot.maxBattle, rating: 'PLINTH_DOUGH_BATTLE_LEVEL_1' }
  return { ...powerspot, mrlPowerspot: { ...mrlPowerspot, maxBattle } }
}

/** Things on the map in each state in which a conversation can show them, and photos from a game. */
export function createMapShares(now: number): Omit<Line, 'time'>[] {
  const minutesFromNow = (minutes: number) => new Date(now + minutes * MINUTE_MS).toISOString()
  const gym = find('mrl-gym-12800-8516-1')
  /** Each raid is an egg for 15 minutes, and a boss for 45. */
  const gymWithRaid = (startsIn: number, raid = {}) => ({
    ...gym,
    mrlGym: {
      ...Object(gym.mrlGym),
      raid: {
        startTime: minutesFromNow(startsIn),
        hatchTime: minutesFromNow(startsIn + 15),
        endTime: minutesFromNow(startsIn + 60),
        rating: 5,
        ...raid,
      },
    },
  })
  const photos = ['fountain', 'market square'].map((name) => createPhoto(name, 'from-the-game'))
  return [
    share('ada', { ...gym, mrlGym: { ...Object(gym.mrlGym), raid: null } }),
    share('ada', gymWithRaid(60)),
    share('bruno', gymWithRaid(-1)),
    share('greta', gymWithRaid(-20, { bossName: 'Umbrix' })),
    share('greta', gymWithRaid(-90, { bossName: 'Umbrix' })),
    share('ada', find('mrl-route-12797-8512-0')),
    share('bruno', find('mrl-powerspot-12796-8513-0')),
    share('bruno', find('mrl-powerspot-12794-8511-0')),
    share('greta', gigantic(find('mrl-powerspot-12794-8510-1'))),
    share('greta', find('mrl-nimbra-social-12796-8518-0')),
    share('greta', find('post-12796-8512-0')),
    share('bruno', find('post-12794-8512-1')),
    share('bruno', { id: 'post-of-last-year', mapObjectType: 'POST' }),
    share('bruno', find('generic-12796-8513-0')),
    share('ada', { id: 'stand-of-last-year', mapObjectType: 'GENERIC' }),

    { senderId: 'bruno', messageType: 'game-content-share', attachments: photos.slice(1) },
    { senderId: 'ada', messageType: 'game-content-share', attachments: photos },
    {
      senderId: 'greta',
      messageType: 'game-content-share',
      attachments: [...photos, { type: 'image/webp', url: '/images/places/mill' }],
    },

    // What other people's apps may write.
    share('greta', 'a gym'),
    share('greta', { id: 7, mapObjectType: 'MRL_GYM', mrlGym: 'The Proud Lion' }),
    share('greta', { id: 'moon', mapObjectType: 'MOON' }),
  ]
}
