import qrCode from 'ionicons/svg/qr-code-outline.svg?raw'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './CodeButton.module.css'

interface Props {
  text: string
  /** Looks disabled but still takes a tap, which explains why. */
  isDimmed?: boolean
  onClick: () => void
}

/** Opens the guest's QR code, or the host's scanner. */
export const CodeButton = ({ text, isDimmed = false, onClick }: Props) => (
  <button type="button" className={styles.button} aria-disabled={isDimmed} onClick={onClick}>
    <UIText variant="h4" weight="bold" textTransform="uppercase">
      {text}
    </UIText>
    <UIIcon icon={qrCode} size={20} />
  </button>
)
