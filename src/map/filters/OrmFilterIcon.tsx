import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

/** Two arrowheads that point up, and a dot below them. */
export const OrmFilterIcon = (props: IconProps) => (
  <SvgIcon width={16} height={16} viewBox="0 0 16 16" {...props}>
    <path d="M7.100 1.200a1.300 1.300 0 0 1 1.800 0l5 4.700a1.300 1.300 0 0 1 -1.800 1.900L8 4 3.900 7.800a1.300 1.300 0 0 1 -1.800 -1.900zM7.100 6.600a1.300 1.300 0 0 1 1.800 0l3.300 3.100a1.300 1.300 0 0 1 -1.800 1.900L8 9.400 5.600 11.600a1.300 1.300 0 0 1 -1.800 -1.900zM6.200 13.700a1.800 1.800 0 1 0 3.600 0a1.800 1.800 0 1 0 -3.600 0z" />
  </SvgIcon>
)
