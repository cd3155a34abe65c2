import { useState } from 'react'
import { CountBadge } from '../badges/CountBadge'
import { Samples } from '../gallery/Samples'
import { UIAvatar } from '../people/UIAvatar'
import { UIText } from '../text/UIText'
import { ClubChannelListItem } from './ClubChannelListItem'
import { ListNote } from './ListNote'
import styles from './Lists.gallery.module.css'
import { PictureList } from './PictureList'
import { PictureRow } from './PictureRow'
import { SortableList } from './SortableList'

const getPicture = (name: string) => <UIAvatar name={name} size={48} allowRandomBgColor />

const ROWS = ['General', 'Raids', 'Photos', '🎉'.repeat(15)].map((name, index) => ({ id: `${index}`, name }))

function SortableSample() {
  const [rows, setRows] = useState(ROWS)
  return (
    <div className={styles.list}>
      <SortableList items={rows} onOrder={setRows}>
        {({ name }) => <UIText color="dark">{name}</UIText>}
      </SortableList>
    </div>
  )
}

export default () => (
  <>
    <Samples name="Rows: plain, linked, tapped">
      <div className={styles.list}>
        <PictureList>
          {[
            <PictureRow key="1" name="Harbour Walkers" picture={getPicture('Harbour Walkers')} />,
            <PictureRow
              key="2"
              name="Bruno"
              details="See you at the fountain at six, bring a friend or two and something warm to drink"
              time="9:05 PM"
              end={<CountBadge count={3} className={styles.count} />}
              picture={getPicture('Bruno')}
              href="/gallery"
            />,
            <PictureRow
              key="3"
              name="Amira"
              details="@amira"
              picture={getPicture('Amira')}
              onClick={() => {}}
            />,
          ]}
        </PictureList>
      </div>
    </Samples>
    <Samples name="Channels: read, unread, mentions, reported, read-only, muted">
      <div className={styles.list}>
        <PictureList>
          {[
            <ClubChannelListItem key="1" name="General" />,
            <ClubChannelListItem key="2" name="Raids" hasUnread />,
            <ClubChannelListItem key="3" name="Photos" hasUnread numberUnread={150} />,
            <ClubChannelListItem key="4" name="Off-topic" hasUnread numberUnread={5} isReported />,
            <ClubChannelListItem key="5" name="Announcements" indicateReadOnly />,
            // Paler than text is allowed to be, since people have muted it on purpose.
            <div key="6" data-swatches>
              <ClubChannelListItem name="Trades" hasUnread numberUnread={3} isMuted />
            </div>,
          ]}
        </PictureList>
      </div>
    </Samples>
    <Samples name="Rows that people put in order">
      <SortableSample />
    </Samples>
    <Samples name="A list with nothing to show">
      <ListNote>No Users Found</ListNote>
    </Samples>
  </>
)
