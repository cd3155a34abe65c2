import { mapValues } from 'es-toolkit'
import { TimeMs } from '@/core/time/TimeMs'
import { ChatMessageType } from '../../core/message/ChatMessageType'
import { MessageSamples } from '../MessageSamples.testing'

const minutesFromNow = (minutes: number) => new Date(Date.now() + minutes * TimeMs.MINUTE).toISOString()

const PLACE = { name: 'The Proud Lion', location: { latitude: 51.5, longitude: 0 } }

const createGym = (raidStartsIn?: number) => ({
  mapObjectType: 'MRL_GYM',
  mrlGym: {
    ...PLACE,
    raid: raidStartsIn && {
      startTime: minutesFromNow(raidStartsIn),
      hatchTime: minutesFromNow(raidStartsIn + 15),
      endTime: minutesFromNow(raidStartsIn + 60),
      rating: 5,
      bossName: 'Umbrix',
    },
  },
})

const createPowerspot = (rating?: string) => ({
  mapObjectType: 'MRL_POWERSPOT',
  mrlPowerspot: {
    ...PLACE,
    activeTime: minutesFromNow(-60),
    inactiveTime: minutesFromNow(5000),
    maxBattle: rating && { rating, bossName: 'Glimmerfin' },
  },
})

const SHARES = {
  'A gym, and its raid as an egg, with its boss, and when it is over': [
    createGym(),
    createGym(-1),
    createGym(-20),
    createGym(-90),
  ],
  'A power spot, and its battles': [
    createPowerspot(),
    createPowerspot('PLINTH_BATTLE_LEVEL_3'),
    createPowerspot('PLINTH_DOUGH_BATTLE_LEVEL_1'),
  ],
  'A route and a playground': [
    { mapObjectType: 'MRL_ROUTE', mrlRoute: PLACE },
    { mapObjectType: 'MRL_NIMBRA_SOCIAL', mrlNimbraSocial: PLACE },
  ],
  'A post for everyone, one for friends, and one that is gone': [
    { mapObjectType: 'POST', id: 'post-12796-8512-0' },
    { mapObjectType: 'POST', id: 'post-12794-8512-1' },
    { mapObjectType: 'POST', id: 'gone' },
  ],
  'Any other place, and one that is gone': [
    { mapObjectType: 'GENERIC', id: 'generic-12796-8513-0' },
    { mapObjectType: 'GENERIC', id: 'gone' },
  ],
  'What can’t be read': [{ mapObjectType: 'MRL_GYM' }, { mapObjectType: 'MOON' }],
}

const share = (mapObjectSnapshot: object) => ({
  messageType: ChatMessageType.MAP_OBJECT_SHARE,
  metadata: { mapObjectSnapshot },
})

export default () => <MessageSamples messages={mapValues(SHARES, (snapshots) => snapshots.map(share))} />
