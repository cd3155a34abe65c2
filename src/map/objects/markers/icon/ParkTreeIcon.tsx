import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

export const ParkTreeIcon = (props: IconProps) => (
  <SvgIcon width={10} height={14} viewBox="0 0 10 14" {...props}>
    <path d="M5 .3 7.7 4H6.6L8.8 7.2H7.5L10 11H5.9v2.7H4.1V11H0L2.5 7.2H1.2L3.4 4H2.3z" />
  </SvgIcon>
)
