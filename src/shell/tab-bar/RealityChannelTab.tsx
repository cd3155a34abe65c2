import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { memo } from 'react'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useNavigate } from '@/core/navigation/useNavigate'
import { ListViewIcon } from '@/ui/icons/ListViewIcon'
import { MapViewIcon } from '@/ui/icons/MapViewIcon'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { NewChannelsDot } from './NewChannelsDot'
import styles from './RealityChannelTab.module.css'
import { SlidingRows } from './SlidingRows'

interface Props {
  /** The address to which this tab leads from another one. */
  href: string
  isSelected: boolean
  isSelectorOpen: boolean
  openSelector: () => void
}

const LONGEST_IN_FULL_SIZE = 12

/** The tab of the map and the activities. On its pages, it shows the selected channel and lets people change it. */
export const RealityChannelTab = memo(({ href, isSelected, isSelectorOpen, openSelector }: Props) => {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const { selectedRealityChannelMetadata: channel, isDeterminingRealityChannel } = useSelectedRealityChannel()
  const isFindingChannel = isSelected && isDeterminingRealityChannel
  const canChoose = isSelected && !isEmbedded
  const isMap = href.endsWith('map')
  const ViewIcon = isMap ? MapViewIcon : ListViewIcon
  const name = channel?.name ?? ''

  const act = () => {
    if (canChoose) openSelector()
    else if (!isSelected) navigate(href)
  }
  return (
    <button
      type="button"
      className={styles.tab}
      aria-label={isSelected && !channel ? t('MAP') : undefined}
      aria-current={isSelected ? 'page' : undefined}
      aria-expanded={canChoose ? isSelectorOpen : undefined}
      data-test-id={TestIds.ActivityCenterTabId}
      onClick={act}
    >
      <SlidingRows isSecond={!isSelected}>
        <span className={styles.name} data-test-id={TestIds.RealityChannelNameSelector}>
          <UIText
            variant={name.length > LONGEST_IN_FULL_SIZE ? 'caption' : 'body1'}
            weight="semiBold"
            textOverflow="ellipsis"
            className={styles.text}
          >
            {name}
          </UIText>
          {canChoose && !isFindingChannel && (
            <UIIcon icon={chevronDown} size={18} className={styles.chevron} />
          )}
        </span>
        <UIText weight="semiBold" textOverflow="ellipsis">
          {t(isMap ? 'GO_TO_MAP' : 'GO_TO_LIST')}
        </UIText>
      </SlidingRows>
      <span className={styles.icon} data-test-id={TestIds.FloatingTabBarRealityChannelIcon}>
        {isSelected && channel ? (
          <UIAvatar avatarUrl={channel.iconURL} name={name} size={32} allowRandomBgColor />
        ) : (
          <span className={styles.view}>{!isFindingChannel && <ViewIcon />}</span>
        )}
        {!isEmbedded && <NewChannelsDot />}
      </span>
    </button>
  )
})
