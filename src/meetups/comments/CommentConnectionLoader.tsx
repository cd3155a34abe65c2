import { type ComponentProps, useEffect, useRef } from 'react'
import { graphql } from 'react-relay'
import type {
  CommentConnectionLoaderQuery,
  CommentConnectionLoaderQuery$data,
} from '@/__generated__/CommentConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PagedList } from '@/ui/lists/PagedList'

type Comment = NonNullable<
  CommentConnectionLoaderQuery$data['event']
>['paginatedComments']['edges'][number]['node']

interface Props {
  eventId: string
  /** Of the meetup's group, whose roles colour the names. */
  clubId?: string
  /** The latest comment that the person has sent from here. */
  sentId?: string
  children: ComponentProps<typeof PagedList<Comment>>['children']
}

interface ListProps extends ComponentProps<typeof PagedList<Comment>>, Pick<Props, 'sentId'> {
  isLoading: boolean
}

/** A list that was on its way when the person sent a comment comes without it, so it is asked for again. */
function CurrentList({ sentId, isLoading, ...list }: ListProps) {
  const refresh = useRefresh()
  const wasLoading = useRef(true)
  useEffect(() => {
    if (sentId && wasLoading.current) void refresh()
  }, [sentId, refresh])
  useEffect(() => {
    wasLoading.current = isLoading
  }, [isLoading])
  return <PagedList {...list} />
}

/** The comments on a meetup, newest first. */
export function CommentConnectionLoader({ eventId, clubId = '', sentId, children }: Props) {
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
          # A comment that the person writes shows theirs at once.
          me {
            id
            clubRoles(clubId: $clubId) @include(if: $includeRoles) {
              id
              name
            }
          }
          event(id: $eventId) {
            id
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
      {({ event }, isLoading) =>
        event ? (
          <CurrentList connection={event.paginatedComments} sentId={sentId} isLoading={isLoading}>
            {children}
          </CurrentList>
        ) : (
          renderFailure()
        )
      }
    </QueryView>
  )
}
