import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { TestIds } from '@/ui/test-ids'
import { LegalTextView } from './LegalTextView'

interface Props {
  /** The key of the text that announces a new policy, sent by the backend. */
  newsKey?: string
  onClickOk: () => unknown
}

export function PrivacyPolicyReviewView({ newsKey = '', onClickOk }: Props) {
  const { t } = useTranslation()
  return (
    <LegalTextView
      title={t(newsKey, { defaultValue: t('PLEASE_REVIEW_THE_ORVENDA_PRIVACY_POLICY') })}
      isNews={Boolean(newsKey)}
      url={EXTERNAL_LINKS.PRIVACY_POLICY_URL}
      linkText={t('VIEW_PRIVACY_POLICY')}
    >
      <UIAsyncButton expand="block" dataTestId={TestIds.PrivacyPolicyOkBtnId} onClick={onClickOk}>
        {t('OK')}
      </UIAsyncButton>
    </LegalTextView>
  )
}
