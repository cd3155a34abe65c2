import openOutline from 'ionicons/svg/open-outline.svg?raw'
import { getMrlWebStoreUrl } from '@/core/i18n/outsideLinks'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UILink } from '@/ui/links/UILink'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { CheckInBonusText } from './CheckInBonusText'
import styles from './MeetupWebStoreBanner.module.css'

/** Tells the store's analytics where its visitors come from. */
const MEETUP_WEBSTORE_UTM_QUERY = 'utm_source=QM&utm_medium=Meetup&utm_campaign=mrl_webstore_linkout'

interface Props {
  themeStyle?: 'light' | 'dark'
  onClickWebStoreLink: () => void
  /** Also mentions the bonus for people who have checked in. */
  showCheckInBonus?: boolean
}

/** Leads players at a meetup to Morletta's store on the web. */
export function MeetupWebStoreBanner({
  themeStyle = 'light',
  onClickWebStoreLink,
  showCheckInBonus = false,
}: Props) {
  const { t } = useTranslation()
  const storeUrl = getMrlWebStoreUrl(MEETUP_WEBSTORE_UTM_QUERY)
  return (
    <div className={styles.banner}>
      {showCheckInBonus ? (
        <CheckInBonusText />
      ) : (
        <UIText variant="bodyMd" weight="medium" color="dark">
          <Trans
            i18nKey="READY_FOR_THE_MEETUP_GO_TO_WEB_STORE"
            components={{
              LINK: <UILink href={storeUrl} className={styles.link} onClick={onClickWebStoreLink} />,
              BOLD: <b className={styles[themeStyle]} />,
            }}
          />
        </UIText>
      )}
      <UIButton
        color={themeStyle === 'light' ? 'primary' : 'dark'}
        size="small"
        className={styles.button}
        href={storeUrl}
        target="_blank"
        rel="noopener noreferrer"
        onClick={onClickWebStoreLink}
      >
        {t('VISIT_MORLETTA_WEB_STORE')}
        <UIIcon icon={openOutline} size={16} slot="end" />
      </UIButton>
    </div>
  )
}
