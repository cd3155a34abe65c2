import { Samples } from '../gallery/Samples'
import styles from './Text.gallery.module.css'
import { THEME_COLORS } from './ThemeColor'
import { TEXT_VARIANTS, TEXT_WEIGHTS, UIText } from './UIText'

export default function TextGallery() {
  return (
    <>
      <Samples name="Variants">
        {TEXT_VARIANTS.map((variant) => (
          <UIText key={variant} variant={variant}>
            {variant}
          </UIText>
        ))}
      </Samples>
      <Samples name="Weights">
        {TEXT_WEIGHTS.map((weight) => (
          <UIText key={weight} variant="h3" weight={weight}>
            {weight}
          </UIText>
        ))}
      </Samples>
      <Samples name="Colours, as text and as a surface">
        {THEME_COLORS.map((color) => (
          <div key={color} className={styles.color} data-swatches>
            <UIText weight="bold" color={color}>
              {color}
            </UIText>
            <UIText variant="h5" weight="bold" className={`ion-color ion-color-${color} ${styles.surface}`}>
              {color}
            </UIText>
          </div>
        ))}
      </Samples>
      <Samples name="Too long for its line">
        <UIText textOverflow="ellipsis" style={{ width: 180 }}>
          Meet me at the fountain in the old town
        </UIText>
        <UIText textOverflow="clip" style={{ width: 180 }}>
          Meet me at the fountain in the old town
        </UIText>
      </Samples>
    </>
  )
}
