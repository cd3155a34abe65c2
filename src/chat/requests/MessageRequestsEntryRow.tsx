import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getMessageRequestsPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'

/** Leads from the list to those who would like to begin a conversation. `onOpen` is called on the way. */
export function MessageRequestsEntryRow({ onOpen }: { onOpen?: () => void }) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const open = () => {
    onOpen?.()
    navigate(getMessageRequestsPath(), { state: LEAVE_BY_STEP_BACK })
  }
  return <UIMenuItem name={t('MESSAGE_REQUESTS')} onClick={open} />
}
