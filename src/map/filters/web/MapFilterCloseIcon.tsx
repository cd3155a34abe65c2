import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

/** A small, thin cross. */
export const MapFilterCloseIcon = (props: IconProps) => (
  <SvgIcon
    width={8}
    height={8}
    viewBox="0 0 8 8"
    fill="none"
    stroke="currentColor"
    strokeWidth={1.5}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    <path d="m1 1 6 6M7 1 1 7" />
  </SvgIcon>
)
