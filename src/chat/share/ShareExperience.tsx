import search from 'ionicons/svg/search.svg?raw'
import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type { ShareExperienceFragment_me$key } from '@/__generated__/ShareExperienceFragment_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { ClubChannelRecipients } from './ClubChannelRecipients'
import { DmRecipients } from './DmRecipients'
import { ExternalShareButtons, type ExternalShareProps } from './ExternalShareButtons'
import { ExternalShareTile } from './ExternalShareTile'
import styles from './ShareExperience.module.css'
import { ShareExperienceRecipientCategoryIcons } from './ShareExperienceRecipientCategoryIcons'
import { type OnRecipientsSelected, ShareRecipientSource } from './ShareRecipient'
import { ShareRowTitle } from './ShareRowTitle'

export interface ShareExperienceProps extends Partial<ExternalShareProps> {
  isNativeShareSupported: boolean
  /** Where there is neither a share sheet nor `handleShareShortLinkClick`, this link can be copied. */
  shareLinkFallback?: string
  me: ShareExperienceFragment_me$key
  /** The first of these that has recipients is selected at first. */
  sources: readonly ShareRecipientSource[]
  /** Whether a conversation has been chosen. */
  isItemSelected: (channel: { readonly id: string }) => boolean
  /** Called with each choice, and with an empty list when the person switches to another source. */
  onRecipientsSelected: OnRecipientsSelected
  /** Draws the people to invite, for the source `CLUB_INVITEES`. */
  renderInvitees?: () => ReactNode
  clubIdsToFilterOutBy?: readonly string[]
  /** Draws what is shared, above the recipients. */
  renderShareContent?: () => ReactNode
  /** Shown after the name of their source. */
  recipientName?: string
}

/** The ways to share outside the app, and below them the recipients of one source (direct messages or a club). */
export function ShareExperience({
  sources,
  isItemSelected,
  onRecipientsSelected,
  renderInvitees,
  clubIdsToFilterOutBy = [],
  onExternalShare,
  handleShareShortLinkClick,
  shareLinkFallback,
  isNativeShareSupported,
  renderShareContent,
  recipientName,
  ...props
}: ShareExperienceProps) {
  const { t } = useTranslation()
  const { memberOf } = useFragmentData(
    graphql`
      fragment ShareExperienceFragment_me on User
      @argumentDefinitions(includeClubs: { type: "Boolean!" }, clubIdsToFilterBy: { type: "[String!]" }) {
        memberOf(filterById: $clubIdsToFilterBy) @include(if: $includeClubs) {
          edges {
            node {
              id
              name
              avatarUrl
              ...ClubChannelRecipients_club
            }
          }
        }
      }
    `,
    props.me,
  )
  const clubs = (memberOf?.edges ?? [])
    .map(({ node }) => node)
    .filter(({ id }) => !clubIdsToFilterOutBy.includes(id))
  /** The id of the selected club, or the name of another source. */
  const [openId, setOpenId] = useState(() =>
    sources.map((source) => (source === ShareRecipientSource.CLUB ? clubs[0]?.id : source)).find(Boolean),
  )
  const [isSearching, setIsSearching] = useState(false)
  const openClub = clubs.find(({ id }) => id === openId)
  const isDmOpen = openId === ShareRecipientSource.DM
  const areInviteesOpen = openId === ShareRecipientSource.CLUB_INVITEES
  const openSource = (id: string) => {
    if (id === openId) return
    setOpenId(id)
    onRecipientsSelected([], sources.find((source) => source === id) ?? ShareRecipientSource.CLUB)
  }
  const recipients = { isItemSelected, onRecipientsSelected }
  const sourceName = openClub?.name ?? t('DIRECT_MESSAGE')

  return (
    <div className={styles.sheet}>
      <div className={classNames(styles.top, isSearching && styles.away)} inert={isSearching}>
        <div className={styles.topContent}>
          {handleShareShortLinkClick && (
            <>
              <ExternalShareButtons
                onExternalShare={onExternalShare}
                handleShareShortLinkClick={handleShareShortLinkClick}
                isNativeShareSupported={isNativeShareSupported}
              />
              <ShareRowTitle>{t('SHARE_ON_QUILLMAR')}</ShareRowTitle>
            </>
          )}
          <ShareExperienceRecipientCategoryIcons
            sources={sources}
            clubs={clubs}
            openId={openId}
            onOpen={openSource}
          >
            {onExternalShare && !handleShareShortLinkClick && (
              <ExternalShareTile
                onExternalShare={onExternalShare}
                isNativeShareSupported={isNativeShareSupported}
                shareLinkFallback={shareLinkFallback}
              />
            )}
          </ShareExperienceRecipientCategoryIcons>
          {(isDmOpen || openClub) && (
            <h3 className={styles.title}>
              <UIText variant="h3" weight="bold" color="dark">
                {recipientName ? `${sourceName}: ${recipientName}` : sourceName}
              </UIText>
            </h3>
          )}
          {renderShareContent?.()}
        </div>
      </div>
      <div className={styles.recipients} data-test-id={TestIds.ShareExperienceDataContainerId}>
        {isDmOpen && (
          <DmRecipients {...recipients} isSearching={isSearching} setIsSearching={setIsSearching} />
        )}
        {openClub && <ClubChannelRecipients {...recipients} key={openId} club={openClub} />}
        {areInviteesOpen && renderInvitees?.()}
        {!isDmOpen && !areInviteesOpen && !openClub && (
          <div className={styles.nobody}>
            <UIIcon icon={search} size={40} color="dark" />
            <UIText weight="medium" color="dark">
              {t('SORRY_NO_SHARE_RECIPIENTS')}
            </UIText>
          </div>
        )}
      </div>
    </div>
  )
}
