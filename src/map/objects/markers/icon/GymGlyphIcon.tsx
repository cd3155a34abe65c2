import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

export const GymGlyphIcon = (props: IconProps) => (
  <SvgIcon width={40} height={40} viewBox="0 0 40 40" {...props}>
    <circle cx="18" cy="22" r="6.5" />
    <path d="M21.5 7.2A15 15 0 1 0 18 37" fill="none" stroke="currentColor" strokeWidth="6" />
    <path d="M40 0 33.5 27 22.5 40V31.5L28.5 20z" />
  </SvgIcon>
)
