import { screen } from '@testing-library/react'
import { useRouter } from '@/core/navigation/useRouter'

/** Put it inside a test's router, and `getAddress` says where the app has led. */
export function Address() {
  const { pathname, search } = useRouter().location
  return <output aria-label="Address">{pathname + search}</output>
}

export const getAddress = (): string => screen.getByLabelText('Address').textContent
