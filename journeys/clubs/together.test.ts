import type { Backend } from '../../backend/createBackend'
import { sendMutation } from '../../backend/graphql/sendMutation'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'

const GROUP = 'riverside-raiders'

const deleteGroup = (backend: Backend) => sendMutation(backend, 'ada', 'deleteClub', { clubId: GROUP })

journey(
  'when an owner deletes a group, people who are reading its channels are told',
  async ({ page, backend, expectedErrors }) => {
    // The chat may still be loading.
    expectedErrors.push(/brought no data/)
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
    await button(page, 'General').click()
    await expect(page.getByText('#General')).toBeVisible()
    await expectSubscribed(backend, 'bruno', `club-${GROUP}`)
    await deleteGroup(backend)
    const notice = page.getByRole('dialog', { name: 'This group is no longer available.' })
    await expect(notice).toContainText('Riverside Raiders')
    await button(page, 'OK').click()
    await expect(page).toHaveURL('/clubs?clubId=beacon-lighters')
    await expect(page.locator(`[data-club-id=${GROUP}]`)).toHaveCount(0)
  },
)

journey(
  'a group that was deleted while a member was looking at another one says so',
  async ({ page, backend }) => {
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
    await expect(page.getByText('214 members')).toBeVisible()
    await button(page, 'Museum Mile').click()
    await expect(page.getByText('143 members')).toBeVisible()
    await deleteGroup(backend)
    await button(page, 'Riverside Raiders').click()
    await expect(page.getByRole('dialog', { name: 'This group is no longer available.' })).toBeVisible()
  },
)

journey(
  'three people looking at a group soon see the same after several changes at once',
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.data.clubs.find(({ id }) => id === GROUP)!.memberIds.push('wanda')
    const phone = await openSecondPage()
    const otherPhone = await openSecondPage()
    await openApp(`/clubs?clubId=${GROUP}`)
    await openOnPhone(phone, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
    await openOnPhone(otherPhone, 'android', phoneOf(backend, 'wanda'), `/clubs?clubId=${GROUP}`)
    await button(otherPhone, 'I UNDERSTAND AND AGREE').click()
    const everybody = [page, phone, otherPhone]
    for (const reader of everybody) await expect(reader.getByText('215 members')).toBeVisible()
    for (const person of ['ada', 'bruno', 'wanda']) await expectSubscribed(backend, person, `club-${GROUP}`)

    const change = (as: string, mutation: string, input: object) =>
      sendMutation(backend, as, mutation, { clubId: GROUP, ...input })
    const rename = (as: string, newName: string) =>
      change(as, 'updateClub', {
        newName,
        updatePhoto: false,
        visibility: 'public',
        location: '',
        address: '',
        disableChannelCreation: true,
        onlyAllowAdminsToCreateEvents: true,
        createdByCommunityAmbassador: false,
      })
    await change('ada', 'assignRolesToUser', { userId: 'bruno', roleIds: [`${GROUP}-Admin`] })
    await rename('ada', 'Lakeside Raiders')
    await change('bruno', 'assignRolesToUser', { userId: 'wanda', roleIds: [`${GROUP}-Chat Moderator`] })
    await rename('bruno', 'Seaside Raiders')
    for (const reader of everybody) {
      await button(reader, 'Seaside Raiders').last().click()
      const settings = button(reader, 'Settings')
      await expect(button(reader, 'Members')).toBeVisible()
      await expect(settings).toHaveCount(reader === otherPhone ? 0 : 1)
    }
  },
)
