import { type IconProps, SvgIcon } from './SvgIcon'

/** The long-eared creature of Obrinth. */
export const KipletHeadIcon = (props: IconProps) => (
  <SvgIcon width={19} height={15} viewBox="0 0 19 15" {...props}>
    <path
      fillRule="evenodd"
      d="M.3 2.200C2.800 1 5.600 1.900 7 4.500c1.600-.6 3.400-.6 5 0C13.400 1.900 16.200 1 18.700 2.200c.2 2.800-1.200 5.100-3.500 6C15.100 12 12.700 14.500 9.500 14.500S3.900 12 3.800 8.200C1.500 7.300.1 5 .3 2.200zM7 8.200a1.100 1.300 0 1 0 0 2.600a1.100 1.300 0 0 0 0-2.600zM12 8.200a1.100 1.300 0 1 0 0 2.600a1.100 1.300 0 0 0 0-2.600z"
    />
  </SvgIcon>
)
