import { useState } from 'react'
import { graphql } from 'react-relay'
import type { OAuthConfirmAccount_Query } from '@/__generated__/OAuthConfirmAccount_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import { UISpacer } from '@/ui/text/UISpacer'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { LinkingCard } from './LinkingCard'
import { OAuthLinkErrorView } from './OAuthLinkErrorView'

interface Props {
  confirm: (userId: string) => void
  /** Signs the person out, so that they can use another account. */
  deny: () => Promise<void>
}

/** Asks whether the signed-in account is the one that the person wants to link. */
export function OAuthConfirmAccount({ confirm, deny }: Props) {
  const { t } = useTranslation()
  const [isLeaving, setIsLeaving] = useState(false)
  const leave = () => {
    setIsLeaving(true)
    return deny()
  }
  return (
    <QueryView<OAuthConfirmAccount_Query>
      query={graphql`
        query OAuthConfirmAccount_Query {
          me {
            avatarUrl
            displayName
            username
            id
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
      loading={
        <LinkingCard>
          <UISpinner size={48} color="dark" />
        </LinkingCard>
      }
      failure={() => <OAuthLinkErrorView />}
    >
      {({ me }) =>
        me ? (
          <LinkingCard>
            <h1>
              <UIText variant="h2" weight="bold" color="dark">
                {t('PROCEED_AS_USER')}
              </UIText>
            </h1>
            <UISpacer h={24} />
            <ProfileHeader {...me} />
            <UISpacer h={32} />
            <UIButton expand="block" disabled={isLeaving} onClick={() => confirm(me.id)}>
              {t('YES')}
            </UIButton>
            <UISpacer h={8} />
            <UIAsyncButton expand="block" fill="clear" onClick={leave}>
              {t('SWITCH_ACCOUNTS')}
            </UIAsyncButton>
          </LinkingCard>
        ) : (
          <OAuthLinkErrorView />
        )
      }
    </QueryView>
  )
}
