import { graphql } from 'react-relay'
import type { ContentViolationDialog_contentViolations$key } from '@/__generated__/ContentViolationDialog_contentViolations.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { DialogTitleIdContext } from '@/ui/dialogs/DialogTitle'
import { UIWizard } from '@/ui/steps/UIWizard'
import { ContentViolationFrame } from './ContentViolationFrame'
import { ContentViolationRenderer } from './ContentViolationRenderer'

interface Props {
  contentViolations: ContentViolationDialog_contentViolations$key
  isOpen: boolean
  close: () => void
}

/** Leads through several removed contents, one after the other. */
export function ContentViolationDialog({ isOpen, close, ...props }: Props) {
  const violations = useFragmentData(
    graphql`
      fragment ContentViolationDialog_contentViolations on ContentViolationObject @relay(plural: true) {
        id
        ...ContentViolationRenderer_contentViolation
      }
    `,
    props.contentViolations,
  )
  return (
    <ContentViolationFrame isOpen={isOpen} close={close}>
      <UIWizard showBackButton={() => false}>
        {({ next }) =>
          violations.map((violation, index) => {
            const page = (
              <ContentViolationRenderer
                key={violation.id}
                contentViolation={violation}
                acknowledgeOrAppealViolation={index === violations.length - 1 ? close : next}
              />
            )
            // The first title is that of the dialog.
            return index === 0 ? (
              page
            ) : (
              <DialogTitleIdContext key={violation.id} value={undefined}>
                {page}
              </DialogTitleIdContext>
            )
          })
        }
      </UIWizard>
    </ContentViolationFrame>
  )
}
