import { graphql } from 'react-relay'
import type { DMLocationShareButton_channel$key } from '@/__generated__/DMLocationShareButton_channel.graphql'
import type { DMLocationShareButton_me$key } from '@/__generated__/DMLocationShareButton_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { useRunningShares } from '@/location/sharing/useRunningShares'
import { useDialog } from '@/ui/dialogs/useDialog'
import { SharingArrow } from '@/ui/icons/SharingArrow'
import { ComposerButton } from '../../core/composer/buttons/ComposerButton'
import { DMLocationSharePane } from './DMLocationSharePane'

const LocationShareDisclaimerDialog = lazyPart(() => import('./LocationShareDisclaimerDialog'))

interface Props {
  me: DMLocationShareButton_me$key
  channel: DMLocationShareButton_channel$key
}

/** Opens the pane in which the person shares their live location with the conversation, or stops that. */
export function DMLocationShareButton(props: Props) {
  const { t } = useTranslation()
  const me = useFragmentData(
    graphql`
      fragment DMLocationShareButton_me on User {
        id
        ...DMLocationSharePane_me
      }
    `,
    props.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment DMLocationShareButton_channel on Channel {
        activeLocationSharingSessions {
          id
          expiresAt
          isStopped
          user {
            id
            # The pane shows people where others see them, also if they share that from another device.
            location
          }
        }
        ...DMLocationSharePane_channel
      }
    `,
    props.channel,
  )
  const [share] = useRunningShares(
    channel.activeLocationSharingSessions.filter(({ user }) => user.id === me.id),
  )
  const pane = useDialog((_, controls) => (
    <DMLocationSharePane {...controls} me={me} channel={channel} share={share} />
  ))
  const disclaimer = useDialog((_, controls) => (
    <LocationShareDisclaimerDialog
      {...controls}
      onAgree={() => {
        OnboardingStore.set('seenLocationShareDisclaimer', true)
        controls.close()
        pane.open()
      }}
    />
  ))
  /** People may end a share from another device here before they have ever started one here. */
  const needsDisclaimer = () => !share && !OnboardingStore.get('seenLocationShareDisclaimer')
  const open = () => (needsDisclaimer() ? disclaimer : pane).open()

  return (
    <>
      <ComposerButton
        label={t(share ? 'YOURE_SHARING_YOUR_LIVE_LOCATION' : 'SHARE_YOUR_LIVE_LOCATION')}
        isOn={share !== undefined}
        isOpen={disclaimer.isOpen || pane.isOpen}
        onClick={open}
      >
        <SharingArrow isSharing={share !== undefined} />
      </ComposerButton>
      {disclaimer.dialog}
      {pane.dialog}
    </>
  )
}
