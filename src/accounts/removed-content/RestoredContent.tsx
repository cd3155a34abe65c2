import { graphql } from 'react-relay'
import type { ContentViolationAppealResultNotificationQuery } from '@/__generated__/ContentViolationAppealResultNotificationQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIText } from '@/ui/text/UIText'
import { ContentViolationPreview } from './ContentViolationPreview'
import styles from './RestoredContent.module.css'

const Unavailable = () => (
  <div className={styles.unavailable}>
    <UIText variant="h4" weight="medium" color="dark">
      {useTranslation().t('CONTENT_UNAVAILABLE')}
    </UIText>
  </div>
)

/** A preview of content that is back after an appeal. */
export const RestoredContent = (
  content: ContentViolationAppealResultNotificationQuery['variables']['input'],
) => (
  <QueryView<ContentViolationAppealResultNotificationQuery>
    query={graphql`
      query ContentViolationAppealResultNotificationQuery($input: ContentViolationObjectRequest!) {
        contentViolationObject(input: $input) {
          ...ContentViolationPreview_contentViolation
        }
      }
    `}
    variables={{ input: content }}
    loading={<UIDelayedSpinner />}
    failure={() => <Unavailable />}
  >
    {({ contentViolationObject }) =>
      contentViolationObject ? (
        <ContentViolationPreview contentViolation={contentViolationObject} />
      ) : (
        <Unavailable />
      )
    }
  </QueryView>
)
