import { graphql } from 'react-relay'
import type { ClubChannelRecipients_club$key } from '@/__generated__/ClubChannelRecipients_club.graphql'
import type { ClubChannelRecipients_Query } from '@/__generated__/ClubChannelRecipients_Query.graphql'
import { ClubPermission, hasClubPermission } from '@/clubs/roles/ClubPermission'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PagedList } from '@/ui/lists/PagedList'
import { UIText } from '@/ui/text/UIText'
import { ChannelType } from '../conversation/ChannelType'
import { ClubChannelRecipient } from './ClubChannelRecipient'
import styles from './ClubChannelRecipients.module.css'
import type { ShareExperienceProps } from './ShareExperience'

interface Props extends Pick<ShareExperienceProps, 'isItemSelected' | 'onRecipientsSelected'> {
  club: ClubChannelRecipients_club$key
}

/** The text channels of a club. */
export function ClubChannelRecipients({ isItemSelected, onRecipientsSelected, ...props }: Props) {
  const { t } = useTranslation()
  const { id, myPermissions, members } = useFragmentData(
    graphql`
      fragment ClubChannelRecipients_club on Club {
        id
        myPermissions
        members {
          totalCount
        }
      }
    `,
    props.club,
  )
  const count = members?.totalCount ?? 0
  return (
    <div className={styles.club}>
      <UIText weight="semiBold" color="medium" className={styles.members}>
        {t('MEMBER_COUNT', { count })}
      </UIText>
      <h4 className={styles.title}>
        <UIText variant="h5" weight="bold" color="medium" textTransform="uppercase">
          {t('TEXT_CHANNELS')}
        </UIText>
      </h4>
      <div className={styles.channels}>
        <QueryView<ClubChannelRecipients_Query>
          query={graphql`
            query ClubChannelRecipients_Query($first: Int!, $after: String, $clubId: ID!) {
              club(id: $clubId) {
                channels(first: $first, after: $after) @connection(key: "ClubChannelRecipients_channels") {
                  edges {
                    node {
                      id
                      type
                      ...ClubChannelRecipient_channel
                    }
                  }
                }
              }
            }
          `}
          variables={{ first: 50, clubId: id }}
        >
          {({ club }) => (
            <PagedList connection={club?.channels}>
              {({ connectionItems, renderListViewport }) =>
                renderListViewport(
                  connectionItems
                    .filter(({ type }) => type === ChannelType.TEXT)
                    .map((channel) => (
                      <ClubChannelRecipient
                        key={channel.id}
                        channel={channel}
                        clubId={id}
                        canWriteEverywhere={hasClubPermission(myPermissions, ClubPermission.ELEVATED_CHAT)}
                        isSelected={isItemSelected(channel)}
                        onRecipientsSelected={onRecipientsSelected}
                      />
                    )),
                )
              }
            </PagedList>
          )}
        </QueryView>
      </div>
    </div>
  )
}
