import type { ReactElement } from 'react'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIText } from '@/ui/text/UIText'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import { CardRow } from '../meetup-lists/CardRow'

interface Props {
  title: string
  /** Shown in place of the cards when there are none. */
  emptyText: string
  onClickViewAll?: () => void
  dataTestId?: string
  /** The cards, each with a key. */
  children: ReactElement[]
}

/** A row of cards from the map, under a title. */
export const MapCardSection = ({ title, emptyText, onClickViewAll, dataTestId, children }: Props) => (
  <ActivitySectionRoot hasHorizontalScroll>
    <ActivitySectionHeader title={title} onClickViewAll={onClickViewAll} />
    {children.length === 0 && (
      <p>
        <UIText weight="medium" color="medium">
          {emptyText}
        </UIText>
      </p>
    )}
    {children.length > 0 && (
      <CardRow label={title} dataTestId={dataTestId}>
        {children.map((card) => (
          <li key={card.key}>
            <UIErrorBoundarySilent>{card}</UIErrorBoundarySilent>
          </li>
        ))}
      </CardRow>
    )}
  </ActivitySectionRoot>
)
