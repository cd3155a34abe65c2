import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  CreatePostInput,
  CreatePostMutation as Mutation,
} from '@/__generated__/CreatePostMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

// Spread with `@relay(mask: false)` wherever a new post is read.
void graphql`
  fragment CreatePostMutation_post on Post {
    id
    location {
      latitude
      longitude
      cellId
      cellLevel
    }
    game
    photoUrls
    body
    createdAt
    author {
      displayName
      username
      id
    }
  }
`

export const CreatePostMutation = {
  commit: (environment: Environment, input: CreatePostInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreatePostMutation($input: CreatePostInput!) {
          createPost(input: $input) {
            post {
              ...CreatePostMutation_post @relay(mask: false)
            }
            mapObject {
              id
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
