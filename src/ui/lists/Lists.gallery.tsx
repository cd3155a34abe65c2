import { CountBadge } from '../badges/CountBadge'
import { Samples } from '../gallery/Samples'
import { UIAvatar } from '../people/UIAvatar'
import { ListNote } from './ListNote'
import styles from './Lists.gallery.module.css'
import { PictureList } from './PictureList'
import { PictureRow } from './PictureRow'

const getPicture = (name: string) => <UIAvatar name={name} size={48} allowRandomBgColor />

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
    <Samples name="A list with nothing to show">
      <ListNote>No Users Found</ListNote>
    </Samples>
  </>
)
