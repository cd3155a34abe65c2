import { debounce } from 'es-toolkit'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { DrawerRow } from '@/ui/pickers/DrawerRow'
import { UIIcon } from '@/ui/text/UIIcon'
import { POST_VISIBILITY_ICONS } from './POST_VISIBILITY_ICONS'
import { PostVisibility } from './PostVisibility'

/** The drawer closes after this delay, so that people see their choice for a moment. */
const CLOSE_DELAY_MS = 500

interface Props {
  isOpen: boolean
  visibility: string
  setVisibility: (visibility: PostVisibility) => void
  closeDrawer: () => void
}

/** Lets the author of a post choose who can see it. */
export function PostVisibilityDrawer({ isOpen, visibility, setVisibility, closeDrawer }: Props) {
  const { t } = useTranslation()
  const [closeSoon] = useState(() => debounce((close: () => void) => close(), CLOSE_DELAY_MS))
  const close = () => {
    closeSoon.cancel()
    closeDrawer()
  }
  const choose = (choice: PostVisibility) => {
    setVisibility(choice)
    closeSoon(closeDrawer)
  }
  return (
    <ActionSheet title={t('WHO_CAN_SEE_YOUR_POST')} isOpen={isOpen} close={close}>
      {Object.values(PostVisibility).map((choice) => (
        <DrawerRow
          key={choice}
          title={t(choice)}
          renderIcon={() => <UIIcon icon={POST_VISIBILITY_ICONS[choice]} size={16} />}
          isSelected={choice === visibility}
          onClick={() => choose(choice)}
        />
      ))}
    </ActionSheet>
  )
}
