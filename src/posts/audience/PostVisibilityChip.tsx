import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIcon } from '@/ui/text/UIIcon'
import { POST_VISIBILITY_ICONS } from './POST_VISIBILITY_ICONS'
import { PostChip } from './PostChip'
import { PostVisibility } from './PostVisibility'

interface Props {
  /** If this version of the app does not know the value, no name is shown. */
  visibility: string
  /** Lets the person choose another audience. */
  onClick?: () => void
}

/** Says who can see a post. */
export function PostVisibilityChip({ visibility, onClick }: Props) {
  const { t } = useTranslation()
  const known = Object.values(PostVisibility).find((value) => value === visibility)
  const name = known ? t(known) : ''
  return (
    <PostChip
      icon={known && <UIIcon icon={POST_VISIBILITY_ICONS[known]} size={16} />}
      text={name}
      aria-label={onClick && `${t('WHO_CAN_SEE_YOUR_POST')} ${name}`.trim()}
      aria-haspopup={onClick && 'dialog'}
      onClick={onClick}
    >
      {onClick && <UIIcon icon={chevronDown} size={12} />}
    </PostChip>
  )
}
