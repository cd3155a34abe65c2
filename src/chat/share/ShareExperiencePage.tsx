import { Share } from '@capacitor/share'
import { useEffect, useState } from 'react'
import { graphql } from 'react-relay'
import type { ShareExperience_page_Query } from '@/__generated__/ShareExperience_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ShareExperience, type ShareExperienceProps } from './ShareExperience'
import { ShareRecipientSource } from './ShareRecipient'

export interface ShareExperiencePageProps
  extends Omit<ShareExperienceProps, 'me' | 'isNativeShareSupported'> {
  /** Offers only these clubs. */
  clubIdsToFilterBy?: readonly string[]
}

/**
 * Loads and shows where something can be shared. It sends nothing itself: the pane around it keeps the selected
 * recipient and has the "Send" button.
 */
export default function ShareExperiencePage({ clubIdsToFilterBy, ...sheet }: ShareExperiencePageProps) {
  const [isNativeShareSupported, setIsNativeShareSupported] = useState(true)
  useEffect(() => {
    Share.canShare().then(
      ({ value }) => setIsNativeShareSupported(value),
      () => {},
    )
  }, [])
  return (
    <QueryView<ShareExperience_page_Query>
      query={graphql`
        query ShareExperience_page_Query($includeClubs: Boolean!, $clubIdsToFilterBy: [String!]) {
          me {
            ...ShareExperienceFragment_me
              @arguments(includeClubs: $includeClubs, clubIdsToFilterBy: $clubIdsToFilterBy)
          }
        }
      `}
      variables={{ includeClubs: sheet.sources.includes(ShareRecipientSource.CLUB), clubIdsToFilterBy }}
    >
      {({ me }) =>
        me && <ShareExperience {...sheet} me={me} isNativeShareSupported={isNativeShareSupported} />
      }
    </QueryView>
  )
}
