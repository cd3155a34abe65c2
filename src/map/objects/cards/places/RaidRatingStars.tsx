import { range } from 'es-toolkit'
import { getMonsterStars } from '@/raids/rules/getMonsterStars'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { UIImage } from '@/ui/images/UIImage'
import styles from './RaidRatingStars.module.css'

interface Props {
  /** The name of the monster. */
  name: string
  rating: number
  iconUrl: string | null | undefined
}

/** The picture of a monster, and stars for how hard it is to fight. */
export function RaidRatingStars({ name, rating, iconUrl }: Props) {
  const { count, isHard } = getMonsterStars(rating)
  return (
    <div className={styles.row}>
      {range(count).map((index) => (
        <SvgIcon
          key={index}
          width={16}
          height={16}
          viewBox="0 0 16 16"
          className={isHard ? styles.hard : styles.star}
        >
          <path d="M8 .8 10.100 5.500 15.200 6 11.400 9.400 12.500 14.400 8 11.800 3.500 14.400 4.600 9.400.8 6 5.900 5.500z" />
          {isHard && <circle cx="8" cy="8.600" r="2.200" fill="#fff" />}
        </SvgIcon>
      ))}
      {iconUrl && <UIImage src={iconUrl} alt={name} width={50} height={50} />}
    </div>
  )
}
