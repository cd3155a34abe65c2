import { useTranslation } from '@/core/i18n/useTranslation'
import { MapPillButton } from '@/ui/actions/MapPillButton'
import styles from './PublicMapFilter.module.css'
import { PublicMapFilterOption } from './PublicMapFilterOption'

interface Props {
  selectedOption: PublicMapFilterOption
  switchFilterOption: (option: PublicMapFilterOption) => void
}

export function PublicMapFilter({ selectedOption, switchFilterOption }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.filter}>
      {Object.values(PublicMapFilterOption).map((option) => (
        <MapPillButton
          key={option}
          name={t(option)}
          aria-pressed={option === selectedOption}
          onClick={() => switchFilterOption(option)}
        />
      ))}
    </div>
  )
}
