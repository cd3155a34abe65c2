import globe from 'ionicons/svg/globe-outline.svg?raw'
import lock from 'ionicons/svg/lock-closed-outline.svg?raw'
import { useState } from 'react'
import { useSearch } from '@/core/graphql/useSearch'
import { GameCode } from '@/core/tables/GameCode'
import { getGameName } from '@/core/tables/games'
import { delay } from '@/core/time/timeout'
import { UIButton } from '../buttons/UIButton'
import { UIDialog } from '../dialogs/UIDialog'
import { Samples } from '../gallery/Samples'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import { useToast } from '../toasts/ToastContext'
import { DrawerRow } from './DrawerRow'
import { DrawerSelector } from './DrawerSelector'
import { GameSelectorList } from './GameSelectorList'
import { PeoplePicker } from './PeoplePicker'
import styles from './Pickers.gallery.module.css'
import { SearchableUserMultiSelect } from './SearchableUserMultiSelect'

const GROUPS = [
  'Harbour Walkers',
  'Night Owls',
  'Closed Circle',
  'Lisbon Explorers',
  'Rain or Shine',
  'Early Birds',
]
const OPTIONS = GROUPS.map((name) => ({
  id: name,
  name,
  value: name,
  disabled: name === 'Closed Circle',
  renderLabel: () => (
    <UIText variant="h4" weight="bold" color="dark">
      {name}
    </UIText>
  ),
}))

const FIRST_NAMES = ['Ada', 'Bruno', 'Cleo', 'Dev', 'Emma', 'Finn', 'Grace', 'Hugo', 'Iris', 'Jonas']
const PEOPLE = Array.from({ length: 500 }, (_, n) => {
  const name = `${FIRST_NAMES[n % 10]} ${Math.floor(n / 10) + 1}`
  return { id: String(n), name, displayName: name, username: name.toLowerCase().replace(' ', '') }
})

function Groups({ options }: { options: typeof OPTIONS }) {
  const [group, setGroup] = useState<string | null>(null)
  const { showFeedbackToast } = useToast()
  return (
    <div className={styles.wide}>
      <DrawerSelector
        options={options}
        selectedOptionId={group}
        selectOption={setGroup}
        placeholder="Choose a group"
        drawerTitle="Group"
        drawerEmptyStateText="You are in no group yet."
        onClickRadioItem={({ disabled }) => disabled && showFeedbackToast('Only its hosts can do that.')}
      />
    </div>
  )
}

/** Applies each choice at once, which takes a second. */
function Visibility() {
  const [isOpen, setIsOpen] = useState(false)
  const [chosen, setChosen] = useState('Everyone')
  const [loading, setLoading] = useState('')
  const choose = async (title: string) => {
    setLoading(title)
    await delay(1000)
    setLoading('')
    setChosen(title)
  }
  const rows = [
    { title: 'Everyone', subtitle: 'Also people who are not signed in', icon: globe },
    { title: 'Friends', icon: lock },
  ]
  return (
    <>
      <UIButton onClick={() => setIsOpen(true)}>Visibility: {chosen}</UIButton>
      <UIDialog type="drawer" isOpen={isOpen} close={() => setIsOpen(false)}>
        <div className={styles.drawer}>
          {rows.map(({ icon, ...row }) => (
            <DrawerRow
              key={row.title}
              {...row}
              renderIcon={() => <UIIcon icon={icon} size={24} />}
              isSelected={row.title === chosen}
              isLoading={row.title === loading}
              onClick={() => choose(row.title)}
            />
          ))}
        </div>
      </UIDialog>
    </>
  )
}

function Games() {
  const [isOpen, setIsOpen] = useState(false)
  const [game, setGame] = useState('')
  const close = () => setIsOpen(false)
  return (
    <>
      <UIButton onClick={() => setIsOpen(true)}>Game: {getGameName(game) || 'none'}</UIButton>
      <UIDialog type="drawer" isOpen={isOpen} close={close}>
        <GameSelectorList
          headerText="Which game is it for?"
          selectableGameShortCodes={[GameCode.MRL, GameCode.GRIMH, GameCode.TUMBRIK, GameCode.SAMPLE]}
          onSelectGame={(code) => {
            setGame(code)
            close()
          }}
          onCancel={close}
        />
      </UIDialog>
    </>
  )
}

function People() {
  const [chosen, setChosen] = useState<string[]>(['Cleo 1'])
  const { showErrorToast } = useToast()
  const search = useSearch({
    async find(text) {
      await delay(500)
      return PEOPLE.filter(({ name }) => name.toLowerCase().includes(text.toLowerCase()))
    },
    report: console.error,
  })
  return (
    <>
      <UIText textOverflow="ellipsis">Invited: {chosen.join(', ') || 'nobody'}</UIText>
      <div className={styles.people}>
        <SearchableUserMultiSelect
          users={PEOPLE}
          initiallySelectedUsers={PEOPLE.slice(2, 3)}
          disabledUserIds={['1', '2']}
          maxSelectionAmount={10}
          onMaxSelectionReached={() => showErrorToast('Ten people at most.')}
          onUsersUpdated={(users) => setChosen(users.map(({ name }) => name))}
          search={search}
          label="500 people"
        />
      </div>
    </>
  )
}

const Recipients = () => (
  <div className={styles.people}>
    <PeoplePicker
      users={PEOPLE}
      hiddenUserIds={['0']}
      disabledUserIds={['1']}
      maximumSelectionAmount={9}
      onUsersUpdated={() => {}}
    />
  </div>
)

export default () => (
  <>
    <Samples name="A field with a drawer; full and empty">
      <Groups options={OPTIONS} />
      <Groups options={[]} />
    </Samples>
    <Samples name="Drawers that apply a choice at once">
      <Visibility />
      <Games />
    </Samples>
    <Samples name="People to choose several of">
      <People />
    </Samples>
    <Samples name="People to write to, nine at most">
      <Recipients />
    </Samples>
  </>
)
