import { Fragment, useCallback, useRef } from 'react'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UISearchInput } from '@/ui/inputs/UISearchInput'
import { ListNote } from '@/ui/lists/ListNote'
import type { PagedItems } from '@/ui/lists/PagedList'
import { useSteadyRows } from '@/ui/lists/useSteadyRows'
import { RemoveConversationDialog } from '../conversation/settings/RemoveConversationDialog'
import type { ListedConversation } from '../list/DmConnectionLoader'
import { ConversationRow, type RemovedConversation } from './ConversationRow'
import styles from './MessageChannelList.module.css'

type List = Pick<PagedItems<ListedConversation>, 'renderListViewport' | 'getScrollableContainer'>

interface Props extends List {
  /** Those that the search has found, or all of them. */
  conversations: readonly ListedConversation[]
  search: Search<ListedConversation>
  /** The rows offer to archive the conversation or to leave the group, and don't open it. */
  isEditing: boolean
}

/** Conversations below a field that searches them. */
export function MessageChannelList({
  conversations,
  search,
  isEditing,
  renderListViewport,
  getScrollableContainer,
}: Props) {
  const { t } = useTranslation()
  const { searchedText, hasFailed, changeText } = search
  const neighbour = useRef<HTMLElement>(null)
  const removal = useDialog((removed: RemovedConversation, controls) => (
    <RemoveConversationDialog
      {...controls}
      {...removed}
      onRemove={() => searchedText && changeText(searchedText)}
      onDidDismiss={() => {
        controls.onDidDismiss()
        // The button that the focus would return to has gone with its row, so the focus may be on something around it.
        const isNear = document.activeElement?.contains(neighbour.current)
        if (isNear) neighbour.current?.focus({ preventScroll: true })
      }}
    />
  ))
  const { open } = removal
  // Always the same function, or each touch would render all rows again.
  const askToRemove = useCallback(
    (removed: RemovedConversation) => {
      // While somebody edits the list, each row has one button.
      const buttons = [...getScrollableContainer()!.querySelectorAll('button')]
      const place = buttons.indexOf(document.activeElement as HTMLButtonElement)
      neighbour.current = (place >= 0 && (buttons[place + 1] ?? buttons[place - 1])) || null
      open(removed)
    },
    [getScrollableContainer, open],
  )
  const rows = conversations.map((channel) => (
    <ConversationRow key={channel.id} channel={channel} isEditing={isEditing} onRemove={askToRemove} />
  ))
  // If a new message moved another group under somebody's finger, they would leave that one for good.
  const steadyRows = useSteadyRows(isEditing ? rows : [], isEditing ? `editing ${searchedText}` : '')
  return (
    <>
      <div className={styles.search}>
        <UISearchInput search={search} placeholder={t('SEARCH_FOR_PEOPLE_OR_GROUPS')} />
      </div>
      <div role="status">
        {hasFailed && <ListNote>{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</ListNote>}
        {!hasFailed && !conversations.length && <ListNote>{t('NO_RESULTS_FOUND')}</ListNote>}
      </div>
      {/* Search results start at the top. */}
      <Fragment key={searchedText && 'found'}>{renderListViewport(isEditing ? steadyRows : rows)}</Fragment>
      {removal.dialog}
    </>
  )
}
