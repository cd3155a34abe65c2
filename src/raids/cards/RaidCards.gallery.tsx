import { Fragment, type ReactNode, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { createOperationDescriptor, type Environment, getRequest } from 'relay-runtime'
import type {
  RaidCardsGallery_Query$data,
  RaidCardsGallery_Query$rawResponse,
} from '@/__generated__/RaidCardsGallery_Query.graphql'
import {
  SelectedRealityChannelContext,
  useSelectedRealityChannel,
} from '@/activity/channels/SelectedRealityChannelContext'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { toLatLng } from '@/core/geo/LatLng'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { lazyPart } from '@/core/loading/lazyPart'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationContext, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { Samples } from '@/ui/gallery/Samples'
import { getImageUrlForPath } from '@/ui/images/sizedImageUrl'
import { BaseRaidCardView } from './BaseRaidCardView'
import { BaseRaidCardWithInfoView } from './BaseRaidCardWithInfoView'
import HostRaidButton from './HostRaidButton'
import styles from './RaidCards.gallery.module.css'
import { RaidMembers } from './RaidMembers'
import { RaidOption } from './RaidOption'

const RaidMap = lazyPart(() => import('@/map/raids/RaidMap'))

const HERE = { timestamp: 0, coords: { latitude: 51.4769, longitude: 0.001 } }

const MORLETTA = { id: 'morletta', name: 'Morletta', metadata: { game: 'MRL' } }

const RAIDS = [
  { name: 'Old Pump', bossName: 'Fennoc', rating: 3, north: 0.0003 },
  {
    name: 'Monument to all who have ever searched for the way home in the fog',
    bossName: 'Mega Thunderwingedsnapdragonfly',
    rating: 7,
    north: 0.006,
  },
  { name: 'Nobody knows where it is', bossName: 'Cindermaw', rating: 5, north: null },
]

const NAMES = ['Ada', 'Bruno the Indefatigable', 'Cleo', '', 'Emil']

const createGym = ({ name, bossName, rating, north }: (typeof RAIDS)[number]) => ({
  name,
  isEventGym: false,
  location: north
    ? {
        latitude: HERE.coords.latitude + north,
        longitude: HERE.coords.longitude + north,
      }
    : null,
  raid: {
    bossName,
    rating,
    bossImageUrl: getImageUrlForPath(`creatures/${bossName}`),
    endTime: new Date(Date.now() + 40 * TimeMs.MINUTE).toISOString(),
  },
})

/** Writes the samples into the record store, as the response to a query would. */
function fillStore(environment: Environment) {
  const query = graphql`
    query RaidCardsGallery_Query @raw_response_type {
      me {
        ...HostRaidButton_me
        mrlRaidLobbyStatus {
          lobby {
            members {
              user {
                ...HostRaidButton_me
              }
              ...RaidMembers_mrlRaidLobbyMember
            }
          }
        }
      }
      mapObjectsById(ids: []) {
        id
        mrlGym {
          location {
            latitude
            longitude
          }
          raid {
            bossImageUrl
          }
          ...BaseRaidCardView_mrlGym
          ...BaseRaidCardWithInfoView_mrlGym
        }
        ...HostRaidButton_mapObject
        ...RaidOption_mapObject
      }
    }
  `
  const operation = createOperationDescriptor(getRequest(query), {})
  const data: RaidCardsGallery_Query$rawResponse = {
    me: {
      id: 'me',
      mrlRaidLobbyStatus: {
        queueing: false,
        lobby: {
          id: 'lobby',
          members: NAMES.map((displayName, index) => ({
            id: `member-${index}`,
            userId: `user-${index}`,
            user: {
              id: `user-${index}`,
              username: `trainer_${index}`,
              displayName,
              avatarUrl: null,
              mrlRaidLobbyStatus: null,
            },
          })),
        },
      },
    },
    mapObjectsById: RAIDS.map((raid, index) => ({ id: `gym-${index}`, mrlGym: createGym(raid) })),
  }
  environment.commitPayload(operation, data)
  environment.retain(operation)
  return environment.lookup(operation.fragment).data as RaidCardsGallery_Query$data
}

const Card = ({ children }: { children: ReactNode }) => <div className={styles.card}>{children}</div>

function RaidCards() {
  const environment = useRelayEnvironment()
  const [{ me, mapObjectsById }] = useState(() => fillStore(environment))
  const { members } = me!.mrlRaidLobbyStatus!.lobby!
  const [selectedId, setSelectedId] = useState<string>()
  const raidsOnMap = mapObjectsById.flatMap(({ id, mrlGym }) => {
    const place = toLatLng(mrlGym?.location)
    return place ? [{ id, place, bossImageUrl: mrlGym?.raid?.bossImageUrl }] : []
  })
  return (
    <>
      <Samples name="A raid at hand, one for a remote pass, and one at an unknown place">
        {mapObjectsById.map(({ id, mrlGym }) => (
          <Card key={id}>
            <BaseRaidCardWithInfoView mrlGym={mrlGym!} showRemoteRequirement />
          </Card>
        ))}
      </Samples>
      <Samples name="The players of a raid">
        <Card>
          <BaseRaidCardView mrlGym={mapObjectsById[0]!.mrlGym!}>
            <RaidMembers members={members} />
          </BaseRaidCardView>
        </Card>
      </Samples>
      <Samples name="Raids to choose from">
        <Card>
          <RaidMap raids={raidsOnMap} selectedId={selectedId} onSelect={setSelectedId} />
        </Card>
        <div className={styles.options}>
          {mapObjectsById.map((mapObject) => (
            <RaidOption
              key={mapObject.id}
              mapObj={mapObject}
              isSelected={mapObject.id === selectedId}
              handleMorletClick={setSelectedId}
            />
          ))}
        </div>
      </Samples>
      <Samples name="To host a raid, and for somebody who is in a lobby already">
        {[members[0]!.user, me!].map((person, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
          <Fragment key={index}>
            <HostRaidButton me={person} mapObject={mapObjectsById[0]!} />
            <HostRaidButton me={person} mapObject={mapObjectsById[0]!} fill="outline" />
          </Fragment>
        ))}
      </Samples>
    </>
  )
}

export default function RaidCardsGallery() {
  const location = useCurrentLocation()
  const channel = useSelectedRealityChannel()
  return (
    <GraphQLEnvironmentProvider>
      <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
        <CurrentLocationContext value={{ ...location, getKnownPosition: () => HERE }}>
          <SelectedRealityChannelContext value={{ ...channel, selectedRealityChannelMetadata: MORLETTA }}>
            <RaidCards />
          </SelectedRealityChannelContext>
        </CurrentLocationContext>
      </FeatureFlagContext>
    </GraphQLEnvironmentProvider>
  )
}
