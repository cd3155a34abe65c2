import { isMegaRaid, isShadowRaid } from '@/raids/rules/raidLevels'
import { SvgIcon } from '@/ui/icons/SvgIcon'

const MEGA = {
  colors: ['#ff7a3d', '#d6249f'],
  path: 'M12 4.400 18.600 11H15.400V13.200L12 9.800 8.600 13.200V11H5.400zM12 11.200 18.600 17.800H14.800L12 15 9.200 17.800H5.400z',
}
const SHADOW = {
  colors: ['#8a3fd0', '#3b1d6e'],
  path: 'M12.600 4.200C13 7 17.400 8.600 17.400 13.400 17.400 16.800 15 19 12 19S6.600 16.800 6.600 13.600C6.600 11.400 7.700 9.900 9 8.600 9.100 9.900 9.500 10.700 10.300 11.200 10.200 8.600 11 6.200 12.600 4.200z',
}

/** Marks a raid whose boss is of a special kind. */
export function RaidMark({ rating }: { rating: number }) {
  const mark = (isMegaRaid(rating) && MEGA) || (isShadowRaid(rating) && SHADOW)
  if (!mark) return null
  const [from, to] = mark.colors
  const gradientId = `raid-mark-${from}`
  return (
    <SvgIcon width={24} height={24} viewBox="0 0 24 24">
      <linearGradient id={gradientId} x2="0" y2="1">
        <stop stopColor={from} />
        <stop offset="1" stopColor={to} />
      </linearGradient>
      <circle cx="12" cy="12" r="11" fill={`url(#${gradientId})`} stroke="#fff" strokeWidth="1.500" />
      <path d={mark.path} fill="#fff" />
    </SvgIcon>
  )
}
