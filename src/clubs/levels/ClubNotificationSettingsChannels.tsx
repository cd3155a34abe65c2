import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type {
  ClubNotificationSettingsChannels_club$data,
  ClubNotificationSettingsChannels_club$key,
} from '@/__generated__/ClubNotificationSettingsChannels_club.graphql'
import type { ClubNotificationSettingsChannels_Query } from '@/__generated__/ClubNotificationSettingsChannels_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { UIPane } from '@/ui/pages/UIPane'
import { UINav } from '@/ui/slides/UINav'
import { UINavConsumer } from '@/ui/slides/UINavConsumer'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { useClubUpdates } from '../group/useClubUpdates'
import type { ClubPaneProps } from '../settings/ClubPaneProps'
import { ChannelNotificationSettings } from './ChannelNotificationSettings'
import styles from './ClubNotificationSettings.module.css'

const CHANNEL_SLIDE = 'text-channel-settings'

/**
 * How much the person is notified about each channel of a group. The header stays while one channel's settings are
 * open.
 */
export default function ClubNotificationSettingsChannels({ clubId, close }: ClubPaneProps) {
  const { t } = useTranslation()
  const [selectedChannelId, setSelectedChannelId] = useState<string>()
  return (
    <UINav
      enableSwipebackOnSlides
      enableHardwareBack
      hardwareBackPriority={
        HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs['headerPane|nav|text-channel-notif-nav']
      }
    >
      <UINavSlides>
        <UINavSlide slideId={CHANNEL_SLIDE}>
          {() => (
            <UINavPane>
              <ClubChannels clubId={clubId}>
                {(club) => {
                  const channel = club.channels?.edges.find(({ node }) => node.id === selectedChannelId)
                  return channel && <ChannelNotificationSettings club={club} channel={channel.node} />
                }}
              </ClubChannels>
            </UINavPane>
          )}
        </UINavSlide>
      </UINavSlides>
      <UINavConsumer>
        {({ activeSlide, showSlide, hideLastSlide }) => (
          <UIPane
            title={t('TEXT_CHANNEL_NOTIFICATIONS')}
            onClickBack={activeSlide ? hideLastSlide : close}
            scrollable={false}
          >
            <UINavOutlet>
              {() => (
                <UINavPane>
                  <ClubChannels clubId={clubId}>
                    {({ channels }) => (
                      <div className={styles.channels}>
                        <UIMenuGroup label={t('CHANNEL_NOTIFICATIONS')}>
                          {channels?.edges.map(({ node: { id, name } }) => (
                            <UIMenuItem
                              key={id}
                              name={name}
                              onClick={() => {
                                setSelectedChannelId(id)
                                showSlide(CHANNEL_SLIDE)
                              }}
                            />
                          ))}
                        </UIMenuGroup>
                      </div>
                    )}
                  </ClubChannels>
                </UINavPane>
              )}
            </UINavOutlet>
          </UIPane>
        )}
      </UINavConsumer>
    </UINav>
  )
}

interface ClubChannelsProps {
  clubId: string
  children: (club: ClubNotificationSettingsChannels_club$data) => ReactNode
}

const ClubChannels = ({ clubId, children }: ClubChannelsProps) => (
  <QueryView<ClubNotificationSettingsChannels_Query>
    query={graphql`
      query ClubNotificationSettingsChannels_Query($id: ID!) {
        club(id: $id) {
          ...ClubNotificationSettingsChannels_club
        }
      }
    `}
    variables={{ id: clubId }}
    fetchPolicy="store-and-network"
  >
    {({ club }) => club && <ClubData club={club}>{children}</ClubData>}
  </QueryView>
)

interface ClubDataProps extends Pick<ClubChannelsProps, 'children'> {
  club: ClubNotificationSettingsChannels_club$key
}

function ClubData({ children, ...props }: ClubDataProps) {
  const club = useFragmentData(
    graphql`
      fragment ClubNotificationSettingsChannels_club on Club {
        topicId
        channels {
          edges {
            node {
              id
              name
              ...ChannelNotificationSettings_channel
            }
          }
        }
        ...ChannelNotificationSettings_club
      }
    `,
    props.club,
  )
  useClubUpdates(club.topicId)
  return children(club)
}
