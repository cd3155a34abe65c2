import { expect, it, onTestFinished, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

it('lets the phone undo an update whose files are damaged, which would lock people out', async () => {
  vi.doMock('../app/SignedInApp', () => Promise.reject(new SyntaxError('Unexpected end of input')))
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const phone = installSimulatedPhone(window, 'android')
  onTestFinished(phone.remove)
  const { revealStandaloneUI } = await import('./revealStandaloneUI')
  revealStandaloneUI()
  await vi.waitFor(() => expect(report).toHaveBeenCalled())
  expect(phone.calls.map(({ method }) => method)).not.toContain('CapacitorUpdater.notifyAppReady')
})
