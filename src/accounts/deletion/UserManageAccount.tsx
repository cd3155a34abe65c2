import { useState } from 'react'
import { graphql } from 'react-relay'
import type { UserManageAccount_me$key } from '@/__generated__/UserManageAccount_me.graphql'
import type { UserManageAccount_Query } from '@/__generated__/UserManageAccount_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useAuthProvider } from '../session/AuthContext'
import { DeleteAccountFlow } from './DeleteAccountFlow'
import styles from './UserManageAccount.module.css'

/** The part of the settings in which people can delete their account. */
export default function UserManageAccount() {
  return (
    <QueryView<UserManageAccount_Query>
      query={graphql`
        query UserManageAccount_Query {
          me {
            ...UserManageAccount_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-or-network"
    >
      {({ me }) => me && <ManageAccount me={me} />}
    </QueryView>
  )
}

function ManageAccount({ me }: { me: UserManageAccount_me$key }) {
  const { t } = useTranslation()
  const { logout } = useAuthProvider()
  const person = useFragmentData(
    graphql`
      fragment UserManageAccount_me on User {
        username
        displayName
        avatarUrl
      }
    `,
    me,
  )
  const [isDeleting, setIsDeleting] = useState(false)
  return (
    <section className={styles.section}>
      <h2>
        <UIText variant="h4" weight="bold" color="medium" textTransform="uppercase">
          {t('DELETE_ACCOUNT')}
        </UIText>
      </h2>
      <UISpacer h={4} />
      <hr className={styles.line} />
      <UISpacer h={16} />
      <UIText color="dark">{t('DELETE_ACCOUNT_WARNING')}</UIText>
      <UISpacer h={16} />
      <hr className={styles.line} />
      <UISpacer h={24} />
      <UIButton color="danger" expand="block" onClick={() => setIsDeleting(true)}>
        {t('DELETE_ACCOUNT')}
      </UIButton>
      <DeleteAccountFlow
        isOpen={isDeleting}
        close={() => setIsDeleting(false)}
        onComplete={logout}
        me={person}
      />
    </section>
  )
}
