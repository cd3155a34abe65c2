import { useRef, useState } from 'react'
import { delay } from '@/core/time/timeout'
import { UIButton } from '../buttons/UIButton'
import { Phone } from '../gallery/Phone'
import { Samples } from '../gallery/Samples'
import { PictureRow } from '../lists/PictureRow'
import { UIAvatar } from '../people/UIAvatar'
import { PullToRefreshSpinner } from './PullToRefreshSpinner'
import styles from './Refresh.gallery.module.css'
import { RefreshableView } from './RefreshableView'

const NAMES = [
  'Harbour Walkers',
  'Bruno',
  'Amira',
  'Night Owls',
  'Kim',
  'Old Mill Club',
  'Leo',
  'Sunday Five',
]

export default function RefreshGallery() {
  const viewport = useRef<HTMLDivElement>(null)
  const [names, setNames] = useState(NAMES)
  const [isRefreshing, setIsRefreshing] = useState(false)
  const refresh = async () => {
    await delay(1000)
    setNames(([first = '', ...others]) => [...others, first])
  }
  return (
    <>
      <Samples name="A list to pull down with a finger: each time, its first name becomes the last">
        <Phone>
          <RefreshableView refresh={refresh} getScrollableViewport={() => viewport.current}>
            <div ref={viewport} className={styles.list}>
              {names.map((name) => (
                <PictureRow
                  key={name}
                  name={name}
                  onClick={() => {}}
                  picture={<UIAvatar name={name} size={48} allowRandomBgColor />}
                />
              ))}
            </div>
          </RefreshableView>
        </Phone>
      </Samples>
      <Samples name="The spinner alone">
        <UIButton onClick={() => setIsRefreshing(!isRefreshing)}>{isRefreshing ? 'Hide' : 'Show'}</UIButton>
        <div className={styles.place}>
          <PullToRefreshSpinner show={isRefreshing} />
        </div>
      </Samples>
    </>
  )
}
