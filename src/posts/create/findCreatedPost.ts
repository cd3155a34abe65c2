import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { findCreatedPost_Query } from '@/__generated__/findCreatedPost_Query.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchData } from '@/core/graphql/fetchData'
import { toDeviceTime } from '@/core/time/toDeviceTime'

/** Half the side of the box in which to look, in degrees: about ten metres. */
const REACH = 0.0001

/** Finds the post that the person has put there since a time on this device, although the response was lost. */
export async function findCreatedPost(environment: Environment, { lat, lng }: LatLng, sinceMs: number) {
  const { me, mapObjectsInLatLngBounds } = await fetchData<findCreatedPost_Query>(
    environment,
    graphql`
      query findCreatedPost_Query($input: MapObjectsInLatLngBoundsInput!) {
        me {
          id
        }
        mapObjectsInLatLngBounds(input: $input) {
          id
          post {
            ...CreatePostMutation_post @relay(mask: false)
          }
        }
      }
    `,
    {
      input: {
        bounds: {
          sw: { lat: lat - REACH, lng: lng - REACH },
          ne: { lat: lat + REACH, lng: lng + REACH },
        },
        sources: [],
        mapObjectTypes: ['POST'],
      },
    },
  )
  for (const { id, post } of mapObjectsInLatLngBounds) {
    if (post?.author && post.author.id === me?.id && toDeviceTime(post.createdAt) >= sinceMs)
      return { post, mapObject: { id } }
  }
}
