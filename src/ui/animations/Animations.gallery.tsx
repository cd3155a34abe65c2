import { useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import styles from './Animations.gallery.module.css'
import { CHECKMARK_ANIMATION } from './CHECKMARK_ANIMATION'
import { CHECKMARK_CIRCLE_ANIMATION } from './CHECKMARK_CIRCLE_ANIMATION'
import { CONFETTI_ANIMATION } from './CONFETTI_ANIMATION'
import { CONFETTI_START_ANIMATION } from './CONFETTI_START_ANIMATION'
import { VectorAnimationPlayer } from './VectorAnimationPlayer'

const ANIMATIONS = {
  CHECKMARK_ANIMATION,
  CHECKMARK_CIRCLE_ANIMATION,
  CONFETTI_ANIMATION,
  CONFETTI_START_ANIMATION,
}

export default function AnimationsGallery() {
  const [played, setPlayed] = useState(0)
  return (
    <Samples name="They play once">
      {Object.entries(ANIMATIONS).map(([name, data]) => (
        <div key={name} className={styles.place}>
          {played > 0 && <VectorAnimationPlayer key={played} data={data} className={styles.animation} />}
        </div>
      ))}
      <UIButton onClick={() => setPlayed(played + 1)}>Play</UIButton>
    </Samples>
  )
}
