import { type IconProps, SvgIcon } from './SvgIcon'

export const MapViewIcon = (props: IconProps) => (
  <SvgIcon width={16} height={16} viewBox="0 0 16 16" {...props}>
    <path d="M.4 2.9A1 1 0 0 1 1 2L4.9.5v12.9L1.7 14.9a.9.9 0 0 1-1.3-.9zM6.1.5l3.8 2v13l-3.8-2.1zM11.1 2.5l3.2-1.4a.9.9 0 0 1 1.3.9v11.1a1 1 0 0 1-.6.9l-3.9 1.5z" />
  </SvgIcon>
)
