import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchOwnPosts_Query } from '@/__generated__/fetchOwnPosts_Query.graphql'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchData } from '@/core/graphql/fetchData'

/** Half the side of the box in which to look, in degrees: about ten metres. */
const REACH = 0.0001

/** Finds what the person has posted at a place. */
export async function fetchOwnPosts(environment: Environment, { lat, lng }: LatLng) {
  const { me, mapObjectsInLatLngBounds } = await fetchData<fetchOwnPosts_Query>(
    environment,
    graphql`
      query fetchOwnPosts_Query($input: MapObjectsInLatLngBoundsInput!) {
        me {
          id
        }
        mapObjectsInLatLngBounds(input: $input) {
          id
          post {
            visibility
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
  return mapObjectsInLatLngBounds.flatMap(({ id, post }) =>
    post?.author && post.author.id === me?.id ? [{ post, mapObject: { id } }] : [],
  )
}
