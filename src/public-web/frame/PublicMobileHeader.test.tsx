import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { AppConfig } from '@/core/config/AppConfig'
import { PublicMobileHeader } from './PublicMobileHeader'

it('opens the app on a phone, but no particular page in it', () => {
  render(<PublicMobileHeader />)
  expect(screen.getByRole('link', { name: 'Open' })).toMatchObject({
    href: `${AppConfig.get('QUILLMAR_APP_APPSFLYER_DEEPLINK_URL')}?af_dp=quillmar://&af_force_deeplink=true`,
    target: '_blank',
  })
})
