import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  ClubModerationControl_club$data,
  ClubModerationControl_club$key,
} from '@/__generated__/ClubModerationControl_club.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { type GraphQLError, getDisplayMessage } from '@/core/graphql/graphQLErrors'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { getUserCommunityRoles, type UserBadges } from '@/ui/badges/communityRoles'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIText } from '@/ui/text/UIText'
import { ClubRoleName } from '../roles/clubRoles'
import { AssignRolesToUserMutation } from './AssignRolesToUserMutation'
import { BanUserMutation } from './BanUserMutation'
import { RemoveAdminRoleMutation } from './RemoveAdminRoleMutation'
import { RemoveChatModeratorRoleMutation } from './RemoveChatModeratorRoleMutation'
import { SuspendUserUntilExpirationMutation } from './SuspendUserUntilExpirationMutation'
import { TransferClubOwnershipMutation } from './TransferClubOwnershipMutation'
import { UnbanUserMutation } from './UnbanUserMutation'

/** The person whom an action is about. */
export interface ModeratedUser {
  id: string
  displayName: string
  /** Only needed for a transfer. */
  badges?: UserBadges
}

type Club = ClubModerationControl_club$data

interface MemberAction {
  question: TextKey
  /** Rejects with the whole error. */
  run: (environment: Environment, club: Club, userId: string) => Promise<unknown>
}

const giveRole =
  (role: ClubRoleName): MemberAction['run'] =>
  (environment, club, userId) => {
    const roleIds = club.roles.filter(({ name }) => name === role).map(({ id }) => id)
    return AssignRolesToUserMutation.commit(environment, { clubId: club.id, userId, roleIds })
  }

const ACTIONS = {
  makeAdmin: {
    question: 'ARE_YOU_SURE_ADMIN',
    run: giveRole(ClubRoleName.ADMIN),
  },
  removeAdmin: {
    question: 'ARE_YOU_SURE_REMOVE_ADMIN',
    run: (environment, { id: clubId }, userId) =>
      RemoveAdminRoleMutation.commit(environment, { clubId, userId }),
  },
  makeChatModerator: {
    question: 'ARE_YOU_SURE_CHAT_MODERATOR',
    run: giveRole(ClubRoleName.CHAT_MODERATOR),
  },
  removeChatModerator: {
    question: 'ARE_YOU_SURE_REMOVE_CHAT_MODERATOR',
    run: (environment, { id: clubId }, userId) =>
      RemoveChatModeratorRoleMutation.commit(environment, { clubId, userId }),
  },
  ban: {
    question: 'ARE_YOU_SURE_BAN',
    run: (environment, { id: clubId }, userId) => BanUserMutation.commit(environment, { clubId, userId }),
  },
  unban: {
    question: 'ARE_YOU_SURE_UNBAN',
    run: (environment, { id: clubId }, userId) => UnbanUserMutation.commit(environment, { clubId, userId }),
  },
  transferOwnership: {
    question: 'ARE_YOU_SURE_TRANSFER',
    // Perhaps only the response to an earlier attempt was lost. A second request by the former owner would be refused.
    run: async (environment, { id: clubId, creator }, userId) =>
      creator?.id !== userId && TransferClubOwnershipMutation.commit(environment, { clubId, userId }),
  },
  suspend: {
    question: 'ARE_YOU_SURE_SUSPEND',
    run: (environment, _club, userId) =>
      SuspendUserUntilExpirationMutation.commit(environment, userId, TimeMs.WEEK),
  },
} satisfies Record<string, MemberAction>

/** Any other refusal comes with its own message. */
const REFUSALS: { readonly [code: number]: TextKey } = {
  [GraphQLErrorCode.MUST_TRANSFER_OWNERSHIP]: 'MUST_TRANSFER_OWNERSHIP_BEFORE_BANNING',
  [GraphQLErrorCode.INSUFFICIENT_PERMISSIONS]: 'YOU_DO_NOT_HAVE_SUFFICIENT_PERMISSIONS',
}

interface Request {
  action: keyof typeof ACTIONS
  user: ModeratedUser
  onDone?: () => void
}

/**
 * Everything that somebody can do to another member of a club. Each function asks for confirmation first, and calls
 * `onDone` afterwards. The screens decide who may do what. `dialog` has to be rendered.
 */
export function useClubModerationControl(ref: ClubModerationControl_club$key) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { hasFeatureFlag } = useFeatureFlags()
  const club = useFragmentData(
    graphql`
      fragment ClubModerationControl_club on Club {
        id
        name
        roles {
          id
          name
        }
        badgeGrants
        creator {
          id
        }
      }
    `,
    ref,
  )

  /** Rejects with the message that the question then shows. */
  const act = async ({ action, user }: Request) => {
    try {
      await ACTIONS[action].run(environment, club, user.id)
    } catch (failure) {
      logError(`ClubModerationControl.${action}`, action, 'ClubModerationControl', failure)
      const error = failure as GraphQLError
      const refusal = REFUSALS[error.extensions?.code ?? 0]
      throw refusal ? t(refusal) : getDisplayMessage(error)
    }
  }
  /** A group keeps a community's badge only as long as its owner has a part in that community. */
  const losesBadge = ({ action, user }: Request) => {
    if (action !== 'transferOwnership' || !club.badgeGrants?.length) return false
    const { isMrlCA, isMrlCL, isGrimhCA } = getUserCommunityRoles(hasFeatureFlag, user.badges)
    return !isMrlCA && !isMrlCL && !isGrimhCA
  }

  const question = useDialog((request: Request, controls) => {
    const { displayName } = request.user
    return (
      <UIDialog {...controls} type="floating-center">
        <ConfirmationDialogView
          title={
            <>
              <Trans
                i18nKey={ACTIONS[request.action].question}
                values={{ displayName, clubName: club.name }}
                components={{ 0: <UIText variant="h3" weight="bold" color="medium" />, 2: <span /> }}
              />
              {losesBadge(request) && <>&nbsp;{t('USER_IS_NOT_CA_GROUP_WILL_NOT_BE_CA', { displayName })}</>}
            </>
          }
          onCancel={controls.close}
          onConfirm={() => act(request)}
          onConfirmSuccess={() => {
            controls.close()
            request.onDone?.()
          }}
        />
      </UIDialog>
    )
  })
  const prompt = (action: Request['action']) => (user: ModeratedUser, onDone?: () => void) =>
    question.open({ action, user, onDone })
  return {
    dialog: question.dialog,
    promptMakeAdmin: prompt('makeAdmin'),
    promptRemoveAdmin: prompt('removeAdmin'),
    promptMakeChatModerator: prompt('makeChatModerator'),
    promptRemoveChatModerator: prompt('removeChatModerator'),
    promptBanUser: prompt('ban'),
    promptUnbanUser: prompt('unban'),
    promptTransferOwnership: prompt('transferOwnership'),
    promptSuspendUser: prompt('suspend'),
  }
}
