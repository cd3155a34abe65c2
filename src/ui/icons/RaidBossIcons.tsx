import { range } from 'es-toolkit'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RaidBossIcon } from './RaidBossIcon'

/** One for each level of difficulty. The first one says the level to screen readers. */
export function RaidBossIcons({ level }: { level: number }) {
  const { t } = useTranslation()
  return range(level).map((index) => (
    <RaidBossIcon key={index} aria-label={index === 0 ? t('LEVEL', { level }) : undefined} />
  ))
}
