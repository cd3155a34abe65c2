import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { AppConfig } from '@/core/config/AppConfig'
import { PublicMobileHeader } from './PublicMobileHeader'

it('the header on a phone opens the app, and no page in it', () => {
  render(<PublicMobileHeader />)
  expect(screen.getByRole('link', { name: 'Open' })).toMatchObject({
    href: `${AppConfig.get('QUILLMAR_APP_APPSFLYER_DEEPLINK_URL')}?af_dp=quillmar://&af_force_deeplink=true`,
    target: '_blank',
  })
})
