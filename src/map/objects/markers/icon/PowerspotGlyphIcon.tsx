import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

/** A crystal over a ring on the ground. */
export const PowerspotGlyphIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path d="M12 .5 16.2 10.5 12 18.5 7.8 10.5z" />
    <path
      d="M6.2 14.2C3.7 15 2 16.3 2 17.9c0 2.6 4.5 4.6 10 4.6s10-2 10-4.6c0-1.6-1.7-2.9-4.2-3.7"
      fill="none"
      stroke="currentColor"
      strokeWidth="2.6"
      strokeLinecap="round"
    />
  </SvgIcon>
)
