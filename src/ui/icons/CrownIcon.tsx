import { type IconProps, SvgIcon } from './SvgIcon'

export const CrownIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path d="M2.2 6.1 6 9l3.3-5.2a.8.8 0 0 1 1.4 0L14 9l3.8-2.9a.7.7 0 0 1 1.1.7L17.4 14H2.6L1.1 6.8a.7.7 0 0 1 1.1-.7zM2.8 15.5h14.4v.9a1 1 0 0 1-1 1H3.8a1 1 0 0 1-1-1z" />
  </SvgIcon>
)
