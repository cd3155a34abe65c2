import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'
import { MessageRequestSettingsButton } from '../requests/MessageRequestSettingsButton'
import { AddFriendsButton } from './AddFriendsButton'
import { MessageSlides } from './MessageSlides'
import styles from './MessagesPage.module.css'

export const MessagesPageMainContent = lazyPart(() => import('./MessagesPageMainContent'), UIDelayedSpinner)

const renderButtons = () => (
  <div className={styles.buttons}>
    <AddFriendsButton />
    <MessageRequestSettingsButton />
  </div>
)

/** Loads with the app, so its parts bring their own queries. */
export const MessagesPage = () => (
  <MessageSlides>
    <UITabPane title={useTranslation().t('MESSAGES')} scrollable={false} renderHeaderEnd={renderButtons}>
      <MessagesPageMainContent />
    </UITabPane>
  </MessageSlides>
)
