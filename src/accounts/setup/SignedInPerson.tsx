import { graphql } from 'react-relay'
import type { SignedInPerson_Query } from '@/__generated__/SignedInPerson_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useAuthProvider } from '../session/AuthContext'
import styles from './SignedInPerson.module.css'

/** Says who is here, and lets them leave. */
export default function SignedInPerson({ headline }: { headline: string }) {
  const { t } = useTranslation()
  const { logout } = useAuthProvider()
  return (
    <main className={styles.page}>
      <div className={styles.card}>
        <DialogTitle>{headline}</DialogTitle>
        <UISpacer h={12} />
        <div className={styles.person}>
          <QueryView<SignedInPerson_Query>
            query={graphql`
              query SignedInPerson_Query {
                me {
                  displayName
                  username
                }
              }
            `}
            variables={{}}
          >
            {({ me }) => (
              <UIText variant="h4" weight="medium" color="dark">
                {t('SIGNED_IN_AS', { name: me?.displayName || me?.username })}
              </UIText>
            )}
          </QueryView>
        </div>
        <UISpacer h={24} />
        {/* A game that shows the app closes it instead. */}
        <UIAsyncButton color="light" expand="block" onClick={() => AppInterop.logout() && logout()}>
          <UIText weight="bold">{t('LOG_OUT')}</UIText>
        </UIAsyncButton>
      </div>
    </main>
  )
}
