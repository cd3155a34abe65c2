import { graphql } from 'react-relay'
import type { MessageRequestSettings_me$key } from '@/__generated__/MessageRequestSettings_me.graphql'
import type { MessageRequestSettings_Query } from '@/__generated__/MessageRequestSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import styles from './MessageRequestSettings.module.css'
import { UpdateMessageRequestAllowedMutation } from './UpdateMessageRequestAllowedMutation'

/** The switch with which a person refuses messages from strangers, for a pane that scrolls. */
export default function MessageRequestSettings() {
  return (
    <QueryView<MessageRequestSettings_Query>
      query={graphql`
        query MessageRequestSettings_Query {
          me {
            ...MessageRequestSettings_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <Settings me={me} />}
    </QueryView>
  )
}

function Settings(props: { me: MessageRequestSettings_me$key }) {
  const { t } = useTranslation()
  const { id, isMessageRequestAllowed } = useFragmentData(
    graphql`
      fragment MessageRequestSettings_me on User {
        id
        isMessageRequestAllowed
      }
    `,
    props.me,
  )
  const saveSoon = useSaveSoon(UpdateMessageRequestAllowedMutation, ({ message }) =>
    logError('UpdateMessageRequestAllowed', 'updateMessageRequestAllowed', 'MessageRequestSettings', message),
  )
  return (
    <div className={styles.settings}>
      <ToggleGroup
        label={t('MESSAGE_REQUEST_SETTING_TOGGLE_LABEL')}
        toggleable
        value={isMessageRequestAllowed}
        onOptionChanged={(isAllowed) => saveSoon(id, isAllowed)}
        explanation={t('MESSAGE_REQUEST_SETTING_TOGGLE_DESC')}
      />
    </div>
  )
}
