import { CountBadge } from '../badges/CountBadge'
import { Samples } from '../gallery/Samples'
import { UIAvatar } from '../people/UIAvatar'
import styles from './Lists.gallery.module.css'
import { PictureList } from './PictureList'

const getPicture = (name: string) => <UIAvatar name={name} size={48} allowRandomBgColor />

export default () => (
  <Samples name="Rows: plain, linked, tapped">
    <div className={styles.list}>
      <PictureList
        items={[
          { id: '1', name: 'Harbour Walkers', picture: getPicture('Harbour Walkers') },
          {
            id: '2',
            name: 'Bruno',
            details: 'See you at the fountain at six, bring a friend or two and something warm to drink',
            time: '9:05 PM',
            end: <CountBadge count={3} className={styles.count} />,
            picture: getPicture('Bruno'),
            href: '/gallery',
          },
          { id: '3', name: 'Amira', details: '@amira', picture: getPicture('Amira'), onClick() {} },
        ]}
      />
    </div>
  </Samples>
)
