// @vitest-environment node
import type { HtmlTagDescriptor } from 'vite'
import { expect, it } from 'vitest'
import { contentSecurityPolicy } from './contentSecurityPolicy'

it('allows what the settings name: the map’s script, and pictures from a backend without HTTPS', () => {
  const { transformIndexHtml } = contentSecurityPolicy({
    QUILLMAR_APP_WWW_URL: 'http://localhost:8100',
    QUILLMAR_APP_GOOGLE_MAPS_SCRIPT_URL: 'https://maps.example/api/js',
  })
  const [tag] = (transformIndexHtml as (html: string) => HtmlTagDescriptor[])('')
  const rules = String(tag!.attrs!.content).split('; ')
  expect(rules.filter((rule) => rule.includes('https://maps.example')).join()).toMatch(/^script-src [^,]+$/)
  expect(rules.find((rule) => rule.startsWith('img-src'))).toContain('http://localhost:8100')
})
