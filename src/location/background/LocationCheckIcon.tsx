import { SvgIcon } from '@/ui/icons/SvgIcon'

export const LocationCheckIcon = () => (
  <SvgIcon width={25} height={25} viewBox="0 0 25 25" fill="none" stroke="currentColor" strokeWidth={1.8}>
    <path d="M12.5 22.5C9.4 19.6 4.5 16.6 4.5 10.5a8 8 0 0 1 16 0C20.5 16.6 15.6 19.6 12.5 22.5z" />
    <path d="M9.2 10.7l2.4 2.4 4.3-4.8" strokeLinecap="round" strokeLinejoin="round" />
  </SvgIcon>
)
