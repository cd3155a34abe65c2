import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

/** A box that is open at the top, and an arrow that rises out of it. */
export const MapObjectShareIcon = (props: IconProps) => (
  <SvgIcon
    width={14}
    height={18}
    viewBox="0 0 14 18"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.4"
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    <path d="M4.5 7H2.200C1.5 7 1 7.5 1 8.200V15.800C1 16.5 1.5 17 2.2 17H11.800C12.5 17 13 16.5 13 15.800V8.200C13 7.5 12.5 7 11.8 7H9.500M7 11.800V1.200M4 4 7 1 10 4" />
  </SvgIcon>
)
