import { useState } from 'react'
import { graphql } from 'react-relay'
import type { AnnouncementCard_announcement$key } from '@/__generated__/AnnouncementCard_announcement.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { BellIcon } from '@/ui/icons/BellIcon'
import { UIText } from '@/ui/text/UIText'
import { AnnouncementDialog } from '../greeting/AnnouncementDialog'
import { PromptCard } from './PromptCard'

/** The title of an announcement. A tap opens a dialog with the whole text. */
export function AnnouncementCard(props: { announcement: AnnouncementCard_announcement$key }) {
  const announcement = useFragmentData(
    graphql`
      fragment AnnouncementCard_announcement on RealityChannelSourceAnnouncement {
        title
        ...AnnouncementDialog_announcement
      }
    `,
    props.announcement,
  )
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <PromptCard icon={<BellIcon />} justifyContent="center" onClick={() => setIsOpen(true)}>
        <UIText weight="bold" color="dark">
          {announcement.title}
        </UIText>
      </PromptCard>
      <AnnouncementDialog
        isOpen={isOpen}
        announcement={announcement}
        backdropDismiss
        onSubmit={() => setIsOpen(false)}
      />
    </>
  )
}
