import { SvgIcon } from '@/ui/icons/SvgIcon'

export const BellCheckIcon = () => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" fill="none" stroke="currentColor" strokeWidth={1.8}>
    <path
      d="M12 3.500c-3.6 0-6.1 2.7-6.1 6.200v4.600L4 17.900h16l-1.9-3.600V9.700c0-3.5-2.5-6.2-6.1-6.200z"
      strokeLinejoin="round"
    />
    <path d="M9.3 11.300l2 2 3.6-4M10 20.800h4" strokeLinecap="round" strokeLinejoin="round" />
  </SvgIcon>
)
