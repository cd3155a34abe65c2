import { type IconProps, SvgIcon } from './SvgIcon'

export const PersonClockIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path d="M8 10a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM8 11.3c1 0 1.9.1 2.7.4A5.5 5.5 0 0 0 9.5 18H1.9a.9.9 0 0 1-.9-.9c0-3.3 3.1-5.8 7-5.8z" />
    <path
      fillRule="evenodd"
      d="M14.5 19a4.5 4.5 0 1 0 0-9 4.5 4.5 0 0 0 0 9zm.6-7.2v2.5l1.7 1-.6 1-2.3-1.4v-3.1z"
    />
  </SvgIcon>
)
