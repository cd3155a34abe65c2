import { GAMES, getPlayableGameCodes } from '@/core/tables/games'
import { UIImage } from '@/ui/images/UIImage'
import styles from './PlayableGameLogos.module.css'

/** The games in which friends made here are friends as well. */
export const PlayableGameLogos = () => (
  <div className={styles.logos}>
    {getPlayableGameCodes().map((code) => (
      <UIImage
        key={code}
        src={GAMES[code]!.logoUrl}
        alt={GAMES[code]!.gameName}
        fallback={null}
        className={styles.logo}
      />
    ))}
  </div>
)
