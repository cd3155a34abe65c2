import { useState } from 'react'
import { graphql } from 'react-relay'
import type { MessagesPageMainContent_me$key } from '@/__generated__/MessagesPageMainContent_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { Search } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useOnReturn } from '@/core/state/useOnReturn'
import { UIButton } from '@/ui/buttons/UIButton'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { takeLostFocus } from '@/ui/layers/takeLostFocus'
import type { PagedItems } from '@/ui/lists/PagedList'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { HeaderStart } from '@/ui/pages/HeaderStart'
import { PictureNote } from '@/ui/pages/PictureNote'
import { RefreshableView } from '@/ui/refresh/RefreshableView'
import { useMessagesOptions } from '../core/MessagesContext'
import { NewMessageButton } from '../groups/NewMessageButton'
import { DmConnectionLoader, type ListedConversation } from '../list/DmConnectionLoader'
import { useDmSearch } from '../list/useDmSearch'
import { DirectMessageDisclaimer } from '../requests/DirectMessageDisclaimer'
import { MessageRequestsEntryRow } from '../requests/MessageRequestsEntryRow'
import { MessageChannelList } from './MessageChannelList'
import styles from './MessagesPageMainContent.module.css'
import { useSteadyView } from './useSteadyView'

/** The person's conversations, and the ways to new ones. */
export default function MessagesPageMainContent() {
  const { t } = useTranslation()
  const [isEditing, setIsEditing] = useState(false)
  const [isDone, setIsDone] = useState(false)
  const search = useDmSearch()
  const edit = (isEditing: boolean, isDone = false) => {
    setIsEditing(isEditing)
    setIsDone(isDone)
  }
  // Otherwise, no conversation would open when people come back and have forgotten about it.
  useOnReturn(useQuillmarPage().isInteractive, () => edit(false))
  return (
    <>
      {isEditing && (
        <HeaderEnd>
          {/* Only this button or "Edit" is there at a time. It gets the focus when the other one has led to it. */}
          <UIButton autoFocus fill="clear" size="small" onClick={() => edit(false, true)}>
            {t('DONE')}
          </UIButton>
        </HeaderEnd>
      )}
      <DmConnectionLoader disablePagination={search.searchedText !== ''}>
        {(list, me) => (
          <Conversations
            list={list}
            me={me}
            search={search}
            isEditing={isEditing}
            isDone={isDone}
            edit={edit}
          />
        )}
      </DmConnectionLoader>
      <NewMessageButton isHidden={isEditing} />
    </>
  )
}

interface Props {
  list: PagedItems<ListedConversation>
  me: MessagesPageMainContent_me$key
  search: Search<ListedConversation>
  isEditing: boolean
  /** Whether somebody has just ended that with its button. */
  isDone: boolean
  edit: (isEditing: boolean) => void
}

function Conversations({ list, search, isEditing, isDone, edit, ...props }: Props) {
  const { t } = useTranslation()
  const { isInGame } = useMessagesOptions()
  const { connectionItems, reload, getScrollableContainer } = list
  const me = useFragmentData(
    graphql`
      fragment MessagesPageMainContent_me on User {
        pendingMessageRequests {
          id
        }
        ...DirectMessageDisclaimer_me
      }
    `,
    props.me,
  )
  const { view, onPointerDown } = useSteadyView({
    hasRequests: me.pendingMessageRequests.length > 0,
    conversations: search.searchedText ? search.found : connectionItems,
  })
  return (
    <>
      {!isInGame && <DirectMessageDisclaimer me={me} />}
      <div tabIndex={-1} className={styles.page} onPointerDown={onPointerDown}>
        {view.hasRequests && (
          <div className={styles.requests}>
            <MessageRequestsEntryRow />
          </div>
        )}
        <RefreshableView
          refresh={reload}
          getScrollableViewport={getScrollableContainer}
          triggerDistancePx={70}
        >
          {connectionItems.length > 0 || search.searchedText ? (
            <MessageChannelList
              conversations={view.conversations}
              search={search}
              isEditing={isEditing}
              renderListViewport={list.renderListViewport}
              getScrollableContainer={getScrollableContainer}
            />
          ) : (
            <PictureNote picture={<UIImage src={CHAT_IMAGE} />}>{t('YOU_HAVE_NO_DMS_OPEN')}</PictureNote>
          )}
        </RefreshableView>
      </div>
      {connectionItems.length > 0 && !isEditing && (
        <HeaderStart>
          <UIButton
            ref={isDone ? takeLostFocus : undefined}
            fill="clear"
            size="small"
            onClick={() => edit(true)}
          >
            {t('EDIT')}
          </UIButton>
        </HeaderStart>
      )}
    </>
  )
}
