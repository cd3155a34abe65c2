import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { findSentComment_Query } from '@/__generated__/findSentComment_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'

/** The app knows the backend's time only roughly. */
const CLOCK_TOLERANCE_MS = TimeMs.MINUTE

interface Comment {
  /** The meetup's id. */
  eventId: string
  /** The meetup's group, whose roles colour the names. */
  clubId: string | undefined
  text: string
  /** The comment that it replies to. */
  parentId: string | undefined
  /** By the backend's clock. */
  writtenAt: number
  /** The ids of other comments, which may have the same text. */
  otherIds: ReadonlySet<string>
}

/**
 * Finds the id of a comment that was sent, but whose response was lost. This also loads the latest comments into the
 * list on screen.
 */
export async function findSentComment(environment: Environment, comment: Comment) {
  const { eventId, clubId = '', text, parentId, writtenAt, otherIds } = comment
  const { me, event } = await fetchData<findSentComment_Query>(
    environment,
    graphql`
      query findSentComment_Query($eventId: ID!, $clubId: ID!, $includeRoles: Boolean!, $first: Int!) {
        me {
          id
        }
        event(id: $eventId) {
          id
          paginatedComments(first: $first, desc: true)
            @connection(key: "CommentConnectionLoader_paginatedComments", filters: ["desc"]) {
            edges {
              node {
                id
                body
                createdAt
                author {
                  id
                }
                paginatedComments(first: 10000) {
                  edges {
                    node {
                      id
                      body
                      createdAt
                      author {
                        id
                      }
                    }
                  }
                }
                ...MeetupCommentThread_comment @arguments(clubId: $clubId, includeRoles: $includeRoles)
              }
            }
          }
        }
      }
    `,
    // A reply may be below an old comment.
    { eventId, clubId, includeRoles: clubId !== '', first: parentId ? 1000 : 50 },
  )
  const comments = event?.paginatedComments?.edges.map(({ node }) => node) ?? []
  const candidates = parentId
    ? comments.find(({ id }) => id === parentId)?.paginatedComments?.edges.map(({ node }) => node)
    : comments
  const earliest = writtenAt - CLOCK_TOLERANCE_MS
  return candidates?.find(
    ({ id, body, author, createdAt }) =>
      author?.id === me?.id && body === text && !otherIds.has(id) && parseTimestampMs(createdAt) > earliest,
  )?.id
}
