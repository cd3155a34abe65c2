import { useTranslation } from '@/core/i18n/useTranslation'
import { formatCompactNumber } from '@/core/text/formatCompactNumber'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './DiscoveryRsvpButton.module.css'
import { useEventRenderer } from './EventRendererContext'
import { useRsvpButton } from './useRsvpButton'

interface Props {
  /** Shows a waving hand and the number of people who are going. */
  showWave?: boolean
  size?: 'default' | 'large'
}

/** The answer button of the discovery site, whose pages are not in this repository, see `WEBSITE_ROUTES`. */
export function DiscoveryRsvpButton({ showWave = false, size = 'default' }: Props) {
  const { t } = useTranslation()
  const { members } = useEventRenderer().event
  const { look, buttonProps } = useRsvpButton()
  const { text, shortText = text, icon, color, fill, dataTestListId } = look
  const isLight = fill !== 'solid'
  return (
    <UIAsyncButton
      {...buttonProps}
      color={color}
      fill={isLight ? 'clear' : fill}
      discoverySize={size}
      discoveryShadow={isLight ? 'light' : 'default'}
      btnContentClassName={styles.label}
      dataTestListId={dataTestListId}
    >
      {t(shortText)}
      {icon && <UIIcon icon={icon} size={12} />}
      {showWave && (
        <span className={styles.wave}>
          👋
          {members && members.totalCount > 0 && (
            <UIText variant="caption">{formatCompactNumber(members.totalCount)}</UIText>
          )}
        </span>
      )}
    </UIAsyncButton>
  )
}
