import { expect, it } from 'vitest'
import { t } from '@/core/i18n/useTranslation'
import type { Person } from '@/ui/people/PeopleContext'
import { describeConversation } from './describeConversation'

const getName = ({ displayName, username }: Person) => displayName || username || ''

const [ada, bruno, cleo] = ['Ada', 'Bruno', ''].map((displayName, index) => ({
  username: ['ada', 'bruno', 'cleo'][index],
  displayName,
}))

it.each([
  ['a group by its name', 'dm_group', 'Crew', [ada, bruno], ['Crew', '3 members']],
  ['one without a name by two people', 'dm_group', '', [ada, bruno], ['Ada, Bruno', '3 members']],
  ['and the count of the others', 'dm_group', '', [cleo, ada, bruno], ['cleo, Ada + 1', '4 members']],
  ['a nameless one among the others', 'dm_group', '', [{}, ada, bruno], ['Ada, Bruno + 1', '4 members']],
  ['a talk by the other person', 'dm_one_one', 'Talk', [ada], ['Ada', '@ada']],
  ['a talk with somebody without a name', 'dm_one_one', '', [cleo], ['cleo', '@cleo']],
  ['a talk that the other person has left', 'dm_one_one', '', [], ['', '']],
])('shows %s', (_, type, name, members, shown) => {
  const conversation = { id: 'c', type, name, members: members.map((member) => member!) }
  expect(Object.values(describeConversation(conversation, getName, t))).toEqual(shown)
})
