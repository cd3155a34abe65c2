import { type IconProps, SvgIcon } from './SvgIcon'

export const LocationArrowIcon = (props: IconProps) => (
  <SvgIcon width={19} height={19} viewBox="0 0 19 19" {...props}>
    <path d="M17.58 0.81Q18.6 0.4 18.19 1.42L11.61 17.78Q11.2 18.8 10.83 17.76L8.67 11.74Q8.3 10.7 7.26 10.33L1.24 8.17Q0.2 7.8 1.22 7.39z" />
  </SvgIcon>
)
