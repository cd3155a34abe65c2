import ban from 'ionicons/svg/ban.svg?raw'
import type { ComponentType } from 'react'
import { BadgeStarIcon } from '../icons/BadgeStarIcon'
import { ChatFilledIcon } from '../icons/ChatFilledIcon'
import { FlameIcon } from '../icons/FlameIcon'
import { MapPinIcon } from '../icons/MapPinIcon'
import { UIIcon } from '../text/UIIcon'
import { CheckMarkIcon } from './CheckMarkIcon'
import styles from './FeedbackIcon.module.css'
import { NoFireIcon } from './NoFireIcon'
import type { ToastIcon } from './ToastContext'
import { WalkingIcon } from './WalkingIcon'

const BanIcon = () => <UIIcon icon={ban} size={16} />

const TOAST_ICONS: Partial<Record<ToastIcon, ComponentType>> = {
  noFire: NoFireIcon,
  walking: WalkingIcon,
  chatFilled: ChatFilledIcon,
  checkMark: CheckMarkIcon,
  badge: BadgeStarIcon,
  ban: BanIcon,
  mapPin: MapPinIcon,
}

export function FeedbackIcon({ name = 'default' }: { name?: ToastIcon }) {
  if (name === 'none') return null
  const Icon = TOAST_ICONS[name] ?? FlameIcon
  return (
    <span className={styles.icon}>
      <Icon />
    </span>
  )
}
