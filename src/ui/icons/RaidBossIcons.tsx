import { range } from 'es-toolkit'
import { RaidBossIcon } from './RaidBossIcon'

/** One for each level of difficulty. */
export const RaidBossIcons = ({ level }: { level: number }) =>
  range(level).map((index) => <RaidBossIcon key={index} />)
