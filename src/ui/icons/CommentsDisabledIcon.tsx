import { type IconProps, SvgIcon } from './SvgIcon'

export const CommentsDisabledIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path d="M7.8 3h10.7A3.5 3.5 0 0 1 22 6.5v9a3.5 3.5 0 0 1-1.6 2.9l-1.5-1.5a1.5 1.5 0 0 0 1.1-1.4v-9A1.5 1.5 0 0 0 18.5 5H9.8zM3 4.2l1.4 1.4a1.5 1.5 0 0 0-.4.9v13.1L7.7 17h8.1l2 2H8.3L3.7 22.2A1.1 1.1 0 0 1 2 21.3V6.5A3.5 3.5 0 0 1 3 4.2z" />
    <path d="M2.7 1.3L22.7 21.3L21.3 22.7L1.3 2.7z" />
  </SvgIcon>
)
