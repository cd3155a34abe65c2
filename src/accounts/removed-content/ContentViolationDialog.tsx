import { graphql } from 'react-relay'
import type { ContentViolationDialog_contentViolations$key } from '@/__generated__/ContentViolationDialog_contentViolations.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIWizard } from '@/ui/steps/UIWizard'
import { ContentViolationFrame } from './ContentViolationFrame'
import { ContentViolationRenderer } from './ContentViolationRenderer'

interface Props {
  contentViolations: ContentViolationDialog_contentViolations$key
  isOpen: boolean
  close: () => void
}

/** Shows several pieces of removed content, one after the other. */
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
          violations.map((violation, index) => (
            <ContentViolationRenderer
              key={violation.id}
              contentViolation={violation}
              acknowledgeOrAppealViolation={index === violations.length - 1 ? close : next}
            />
          ))
        }
      </UIWizard>
    </ContentViolationFrame>
  )
}
