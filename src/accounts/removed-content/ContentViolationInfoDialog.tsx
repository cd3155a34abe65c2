import { useEffect, useEffectEvent } from 'react'
import { graphql } from 'react-relay'
import type { ContentViolationInfoProviderQuery } from '@/__generated__/ContentViolationInfoProviderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { ContentViolationFrame } from './ContentViolationFrame'
import { ContentViolationRenderer } from './ContentViolationRenderer'

export type ContentToView = ContentViolationInfoProviderQuery['variables']['input']

interface Props extends DialogControls {
  content: ContentToView
}

/** Says why there is nothing to show, and closes the dialog. */
function Failure({ text, close }: Pick<Props, 'close'> & { text: TextKey }) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const isOpen = useIsLayerOpen()
  const leave = useEffectEvent(() => {
    showErrorToast(t(text))
    close()
  })
  useEffect(() => {
    if (isOpen) leave()
  }, [isOpen])
  return null
}

/** Why one piece of the person's content was removed. */
export default function ContentViolationInfoDialog({ content, close, ...controls }: Props) {
  return (
    <ContentViolationFrame {...controls} close={close}>
      <QueryView<ContentViolationInfoProviderQuery>
        query={graphql`
          query ContentViolationInfoProviderQuery($input: ContentViolationObjectRequest!) {
            contentViolationObject(input: $input) {
              hasAcknowledged
              hasBeenAppealed
              ...ContentViolationRenderer_contentViolation
            }
          }
        `}
        variables={{ input: content }}
        loading={<UIDelayedSpinner />}
        failure={() => <Failure text="SORRY_SOMETHING_WENT_WRONG" close={close} />}
      >
        {({ contentViolationObject: violation }) =>
          violation ? (
            <ContentViolationRenderer
              contentViolation={violation}
              hasAcknowledged={violation.hasAcknowledged}
              hasAppealed={violation.hasBeenAppealed}
              acknowledgeOrAppealViolation={close}
            />
          ) : (
            <Failure text="CONTENT_UNAVAILABLE" close={close} />
          )
        }
      </QueryView>
    </ContentViolationFrame>
  )
}
