import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { LegalTextView } from './LegalTextView'

interface Props {
  /** The key of the text that announces new terms, sent by the backend. */
  newsKey?: string
  onClickAccept: () => unknown
  onClickDecline: () => unknown
}

export function TermsOfServiceAcceptView({ newsKey = '', onClickAccept, onClickDecline }: Props) {
  const { t } = useTranslation()
  return (
    <LegalTextView
      title={t(newsKey, { defaultValue: t('PLEASE_ACCEPT_THE_TERMS_OF_SERVICE') })}
      isNews={Boolean(newsKey)}
      url={EXTERNAL_LINKS.TERMS_OF_SERVICE_URL}
      linkText={t('VIEW_TOS')}
    >
      <UIAsyncButton expand="block" dataTestId={TestIds.AcceptToSBtnId} onClick={onClickAccept}>
        {t('ACCEPT_TERMS')}
      </UIAsyncButton>
      <UISpacer h={8} />
      <UIAsyncButton expand="block" fill="clear" color="dark" onClick={onClickDecline}>
        {t('DECLINE_TERMS')}
      </UIAsyncButton>
    </LegalTextView>
  )
}
