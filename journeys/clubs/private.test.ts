import type { Backend } from '../../backend/createBackend'
import { sendMutation } from '../../backend/graphql/sendMutation'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'

async function letIn(backend: Backend) {
  const invitation = { clubId: 'solo-stroller', recipientId: 'bruno', viaDirectMessage: false }
  const fields = 'pendingClubInvite { inviteId senderId clubId }'
  const { pendingClubInvite } = await sendMutation(backend, 'greta', 'inviteToClub', invitation, fields)
  await sendMutation(backend, 'bruno', 'acceptClubInvite', { ...pendingClubInvite })
}

journey(
  'a stranger with an address in a private group learns nothing about it',
  async ({ page, backend }) => {
    const answers: Promise<string>[] = []
    page.on('response', (response) => {
      if (response.url().includes('/graphql')) answers.push(response.text().catch(() => ''))
    })
    backend.data.clubs.find(({ id }) => id === 'solo-stroller')!.isPrivate = true
    const failure = page.getByRole('alert')
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/clubs?clubId=solo-stroller')
    await expect(failure).toContainText("Sorry, we couldn't load this group")
    for (const [address, words] of [
      ['/clubs/solo-stroller/feed', "Sorry, we couldn't load this group"],
      ['/clubs/solo-stroller/solo-stroller-general', "Sorry, we're having trouble loading this channel"],
    ] as const) {
      await page.goto(address)
      await expect(failure.filter({ hasText: words }).last()).toBeVisible()
      await expect(page.getByRole('dialog')).toHaveCount(0)
      await expect(page.locator('body')).not.toContainText(/stroller/i)
    }
    expect(answers.length).toBeGreaterThan(5)
    expect((await Promise.all(answers)).filter((answer) => /stroller/i.test(answer))).toEqual([])
  },
)

journey(
  'somebody who is let into a private group finds it where its link failed',
  async ({ page, backend }) => {
    backend.data.clubs.find(({ id }) => id === 'solo-stroller')!.isPrivate = true
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/clubs?clubId=solo-stroller')
    await expect(page.getByText("Sorry, we couldn't load this group")).toBeVisible()
    await expectSubscribed(backend, 'bruno', 'user-bruno')
    await letIn(backend)
    await expect(page.getByRole('dialog', { name: 'Solo Stroller' })).toBeVisible()
  },
)

journey(
  'nobody reads that a private group is gone when it has let them in since its link failed',
  async ({ page, backend }) => {
    backend.data.clubs.find(({ id }) => id === 'solo-stroller')!.isPrivate = true
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), '/clubs?clubId=solo-stroller')
    await button(page, 'Close').click()
    await expect(page.getByText('313 members')).toBeVisible()
    await expectSubscribed(backend, 'bruno', 'user-bruno')
    await letIn(backend)
    const answer = backend.control.hold('ClubQR_Query')
    await button(page, 'Solo Stroller').click()
    await expect(page.getByText('---').first()).toBeVisible()
    answer()
    await expect(page.getByRole('dialog', { name: 'Solo Stroller' })).toBeVisible()
  },
)
