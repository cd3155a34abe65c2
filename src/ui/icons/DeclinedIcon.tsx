import { type IconProps, SvgIcon } from './SvgIcon'

export const DeclinedIcon = (props: IconProps) => (
  <SvgIcon width={10} height={12} viewBox="0 0 10 12" {...props}>
    <path d="M0.93 2.07Q0.33 2.67 0.93 3.28L7.72 10.07Q8.33 10.67 8.93 10.07L9.07 9.93Q9.67 9.33 9.07 8.72L2.28 1.93Q1.67 1.33 1.07 1.93zM8.93 1.93Q8.33 1.33 7.72 1.93L0.93 8.72Q0.33 9.33 0.93 9.93L1.07 10.07Q1.67 10.67 2.28 10.07L9.07 3.28Q9.67 2.67 9.07 2.07z" />
  </SvgIcon>
)
