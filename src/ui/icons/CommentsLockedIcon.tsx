import { type IconProps, SvgIcon } from './SvgIcon'

export const CommentsLockedIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path
      fillRule="evenodd"
      d="M5.5 3h13A3.5 3.5 0 0 1 22 6.5v9a3.5 3.5 0 0 1-3.5 3.5H8.3L3.7 22.2A1.1 1.1 0 0 1 2 21.3V6.5A3.5 3.5 0 0 1 5.5 3zm0 2A1.5 1.5 0 0 0 4 6.5v13.1L7.7 17h10.8a1.5 1.5 0 0 0 1.5-1.5v-9A1.5 1.5 0 0 0 18.5 5z"
    />
    <path
      fillRule="evenodd"
      d="M9.6 9.8V8.7a2.4 2.4 0 0 1 4.8 0v1.1h.1a.9.9 0 0 1 .9.9v3.4a.9.9 0 0 1-.9.9h-5a.9.9 0 0 1-.9-.9v-3.4a.9.9 0 0 1 .9-.9zm1.4 0h2V8.7a1 1 0 0 0-2 0z"
    />
  </SvgIcon>
)
