import { SvgIcon } from '@/ui/icons/SvgIcon'

export const PreciseLocationIcon = () => (
  <SvgIcon width={25} height={25} viewBox="0 0 25 25" fill="none" stroke="currentColor" strokeWidth={1.8}>
    <circle cx={12.5} cy={12.5} r={7} />
    <path d="M12.5 2.5v4M12.5 18.5v4M2.5 12.5h4M18.5 12.5h4" strokeLinecap="round" />
    <circle cx={12.5} cy={12.5} r={2} fill="currentColor" stroke="none" />
  </SvgIcon>
)
