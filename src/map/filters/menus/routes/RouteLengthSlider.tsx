import Slider from 'rc-slider'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isIOS } from '@/core/platform/platform'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { ROUTE_LENGTH_MAX_KM, ROUTE_LENGTH_MIN_KM } from '../../MapFilterChoices'
import styles from './RouteLengthSlider.module.css'

interface Props {
  minKm: number
  maxKm: number
  onChange: (minKm: number, maxKm: number) => void
}

/** Selects the shortest and the longest length of a route. */
export function RouteLengthSlider({ minKm, maxKm, onChange }: Props) {
  const { t } = useTranslation()
  // The slider's lowest value, 0, stands for 500 m.
  const toText = (km: number) => (km ? t('KM', { kilometers: km }) : t('M', { meters: 500 }))
  return (
    <div className={styles.frame}>
      <div className={styles.values}>
        {[minKm, maxKm].map((km) => (
          <UIText key={km} variant="bodyMd" weight="bold" color="dark">
            {toText(km)}
          </UIText>
        ))}
      </div>
      <Slider
        range
        min={ROUTE_LENGTH_MIN_KM}
        max={ROUTE_LENGTH_MAX_KM}
        value={[minKm, maxKm]}
        pushable={1}
        onChange={(value) => {
          const [min = minKm, max = maxKm] = value as number[]
          onChange(min, max)
        }}
        className={classNames(styles.slider, isIOS && styles.handlesOnly)}
        classNames={{ rail: styles.rail, track: styles.track, handle: styles.handle }}
        ariaLabelForHandle={[t('SHORTEST'), t('LONGEST')]}
        ariaValueTextFormatterForHandle={[toText, toText]}
      />
    </div>
  )
}
