import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getMessageRequestsPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ChatBubbleIcon } from '@/ui/icons/ChatBubbleIcon'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { UIText } from '@/ui/text/UIText'
import styles from './MessageRequestsEntryRow.module.css'

/** Leads from the list to the people who would like to begin a conversation. */
export function MessageRequestsEntryRow() {
  const { t } = useTranslation()
  const navigate = useNavigate()
  return (
    <UIMenuItem onClick={() => navigate(getMessageRequestsPath(), { state: GO_BACK_ON_CLOSE })}>
      <span className={styles.name}>
        <span className={styles.picture}>
          <ChatBubbleIcon width={17} height={14} />
        </span>
        <UIText variant="h5" weight="bold" color="dark" textTransform="uppercase">
          {t('MESSAGE_REQUESTS')}
        </UIText>
      </span>
    </UIMenuItem>
  )
}
