import type { ComponentProps } from 'react'
import { graphql } from 'react-relay'
import type {
  CommentConnectionLoaderQuery,
  CommentConnectionLoaderQuery$data,
} from '@/__generated__/CommentConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PagedList } from '@/ui/lists/PagedList'
import { useMeetupUpdates } from '../model/useMeetupUpdates'

type Comment = NonNullable<
  NonNullable<CommentConnectionLoaderQuery$data['event']>['paginatedComments']
>['edges'][number]['node']

/** The approximate height of a comment, in pixels. */
const ROW_HEIGHT = 90

interface LiveListProps extends ComponentProps<typeof PagedList<Comment>> {
  topicId: string | null | undefined
}

/** The list, which is updated when others write. */
function LiveList({ topicId, ...list }: LiveListProps) {
  useMeetupUpdates(topicId)
  return <PagedList {...list} rowHeight={ROW_HEIGHT} />
}

interface Props {
  eventId: string
  /** The meetup's group, whose roles colour the names. */
  clubId?: string
  children: ComponentProps<typeof PagedList<Comment>>['children']
}

/** The comments on a meetup, newest first. */
export function CommentConnectionLoader({ eventId, clubId = '', children }: Props) {
  const { t } = useTranslation()
  const renderFailure = (retry?: () => void) => (
    <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={retry} />
  )
  return (
    <QueryView<CommentConnectionLoaderQuery>
      query={graphql`
        query CommentConnectionLoaderQuery(
          $first: Int!
          $after: String
          $desc: Boolean
          $eventId: ID!
          $clubId: ID!
          $includeRoles: Boolean!
        ) {
          # Their roles colour the name on a comment that they write, as soon as it shows.
          me {
            id
            clubRoles(clubId: $clubId) @include(if: $includeRoles) {
              id
              name
            }
          }
          event(id: $eventId) {
            id
            topicId
            paginatedComments(first: $first, after: $after, desc: $desc)
              @connection(key: "CommentConnectionLoader_paginatedComments", filters: ["desc"]) {
              edges {
                node {
                  id
                  ...MeetupCommentThread_comment @arguments(clubId: $clubId, includeRoles: $includeRoles)
                }
              }
            }
          }
        }
      `}
      variables={{ eventId, clubId, includeRoles: clubId !== '', desc: true, first: 50 }}
      fetchPolicy="store-and-network"
      force
      loading={<UIDelayedSpinner />}
      failure={renderFailure}
    >
      {({ event }) =>
        event ? (
          <LiveList topicId={event.topicId} connection={event.paginatedComments}>
            {children}
          </LiveList>
        ) : (
          renderFailure()
        )
      }
    </QueryView>
  )
}
