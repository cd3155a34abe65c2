import { useTranslation } from '@/core/i18n/useTranslation'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './RealityChannelSelector.module.css'
import { RealityChannelSelectorList } from './RealityChannelSelectorList'
import { RealityChannels } from './RealityChannels'

/** The menu above the bar in which people choose a channel. */
export default function RealityChannelSelector({ close }: { close: () => void }) {
  const { t } = useTranslation()
  const renderFailure = (retry: () => void) => (
    <button type="button" className={styles.retry} onClick={retry}>
      <UIText>{t('SORRY_SOMETHING_WENT_WRONG')}</UIText>
      <UIText weight="bold">{t('RETRY')}</UIText>
    </button>
  )
  return (
    <div className={styles.menu}>
      <RealityChannels
        loading={<UISpinner color="white" className={styles.spinner} />}
        failure={renderFailure}
      >
        {(channels) => <RealityChannelSelectorList channels={channels} close={close} />}
      </RealityChannels>
    </div>
  )
}
