import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

/** A path that winds from one stop to another. */
export const RouteGlyphIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path
      d="M6.5 19.5H16a4 4 0 0 0 0-8H8a3.7 3.7 0 0 1 0-7.4h8"
      fill="none"
      stroke="currentColor"
      strokeWidth="2.8"
      strokeLinecap="round"
    />
    <circle cx="5" cy="19.5" r="3.7" />
    <circle cx="19" cy="4.2" r="3.7" />
  </SvgIcon>
)
