import { range } from 'es-toolkit'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RaidBossIcon } from './RaidBossIcon'

/** One icon for each level of difficulty. The first one tells screen readers the level. */
export function RaidBossIcons({ level }: { level: number }) {
  const { t } = useTranslation()
  return range(level).map((index) => (
    <RaidBossIcon key={index} aria-label={index === 0 ? t('LEVEL', { level }) : undefined} />
  ))
}
