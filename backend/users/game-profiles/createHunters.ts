import { createCrowd } from '../../accounts/crowd'
import { createGameProfile, type GameProfile } from './GameProfile'

const BEGINNINGS = 'Ash Bramble Cinder Dusk Ember Frost Hazel Lantern Moon Raven Thorn Willow'.split(' ')
const ENDINGS = 'fall fox gale heart lock moth step veil ward wing'.split(' ')

const createName = (index: number) =>
  BEGINNINGS[index % 12]! + ENDINGS[(index + Math.floor(index / 12)) % ENDINGS.length]!

const createHunter = (id: string, displayName: string) => ({
  gameProfiles: [createGameProfile(id, 'GRIMH', { displayName })],
})

/** Most of the crowd that Quirin knows play Grimhollow. Some of them have chosen no name there. */
export const createHunters = (): Record<string, { gameProfiles: GameProfile[] }> => ({
  quirin: createHunter('quirin', 'Duskwarden'),
  zora: createHunter('zora', 'Foxglove'),
  ...Object.fromEntries(
    createCrowd()
      .slice(32)
      .flatMap(({ id }, index) =>
        index % 6 === 2 ? [] : [[id, createHunter(id, index % 6 === 4 ? '' : createName(index))]],
      ),
  ),
})
