import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

/** A slide on a hill, below the sky. */
export const PlaygroundMarkerIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <circle cx="12" cy="12" r="12" fill="#69eeff" />
    <path d="M.7 16C4 14.7 8 14.2 12 14.2s8 .5 11.3 1.8a12 12 0 0 1-22.6 0z" fill="#75b78c" />
    <path
      d="M6 18.5V6.8h4.5v11.7M6 10.7h4.5M6 14.6h4.5M10.5 7.5c5 .5 3.5 9.3 8.5 9.8"
      fill="none"
      stroke="#f2a64b"
      strokeWidth="1.8"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </SvgIcon>
)
