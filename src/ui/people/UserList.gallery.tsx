import { useState } from 'react'
import { StarBadge } from '../badges/StarBadge'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { getImageUrlForPath } from '../images/sizedImageUrl'
import { UserList } from './UserList'
import styles from './UserList.gallery.module.css'

const PEOPLE = [
  { id: 'ada', name: 'Ada', avatarUrl: getImageUrlForPath('people/ada'), details: '@ada' },
  { id: 'bruno', name: 'Bruno', details: '' },
  { id: 'cleo', name: 'Cleo with a name that is longer than a row on a small phone', details: 'Host' },
]

export default function UserListGallery() {
  const [tapped, setTapped] = useState('nobody')
  return (
    <>
      <Samples name="People who do nothing">
        <div className={styles.list}>
          <UserList users={PEOPLE} avatarStyle="roundedSquare" />
        </div>
      </Samples>
      <Samples name={`People to tap, the last was ${tapped}`}>
        <div className={styles.list}>
          <UserList
            users={PEOPLE}
            avatarSize={48}
            onClickUser={({ name }) => setTapped(name)}
            renderAvatarAdornment={({ id }) =>
              id === 'ada' && (
                <span className={styles.badge}>
                  <StarBadge color="primary" />
                </span>
              )
            }
            renderEndAdornment={({ name }) => (
              <UIButton
                size="small"
                onClick={(event) => {
                  event.stopPropagation()
                  setTapped(`the button of ${name}`)
                }}
              >
                Add
              </UIButton>
            )}
          />
        </div>
      </Samples>
    </>
  )
}
