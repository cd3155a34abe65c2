import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import close from 'ionicons/svg/close.svg?raw'
import { type MouseEvent, type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'
import { UIButton } from '../buttons/UIButton'
import { classNames } from '../classNames'
import { DialogTitle } from '../dialogs/DialogTitle'
import { UIDialog } from '../dialogs/UIDialog'
import { TestIds } from '../test-ids'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './DrawerSelector.module.css'
import { RadioGroup, type RadioItem } from './RadioGroup'

export interface DrawerOption<Value> {
  id: string
  /** Shown in the field once it is chosen. */
  name: string
  /** What the owner gets: the id itself, or everything that the option stands for. */
  value: Value
  disabled?: boolean
  /** Draws the option's row in the drawer. */
  renderLabel: (index: number) => ReactNode
}

interface Props<Value> {
  options: readonly DrawerOption<Value>[]
  selectedOptionId: string | null | undefined
  selectOption: (value: Value | null) => void
  /** The text of the empty field. */
  placeholder: string
  drawerTitle: string
  drawerEmptyStateText?: string
  /** Shown instead of that text. */
  drawerEmptyStateOverride?: ReactNode
  /** Replaces the icon at the field's end. */
  renderEndAdornment?: () => ReactNode
  /** Called on every tap on a row, even if it is disabled. */
  onClickRadioItem?: (item: RadioItem) => void
  inputRootClassname?: string
  drawerClassname?: string
}

/** A field that opens a drawer to choose one of a few things. */
export function DrawerSelector<Value>({
  options,
  selectedOptionId,
  selectOption,
  placeholder,
  drawerTitle,
  drawerEmptyStateText = '',
  drawerEmptyStateOverride,
  renderEndAdornment,
  onClickRadioItem,
  inputRootClassname,
  drawerClassname,
}: Props<Value>) {
  const { t } = useTranslation()
  const [showDrawer, setShowDrawer] = useState(false)
  /** The choice that waits for "Apply". It is dropped if the owner selects something else in the meantime. */
  const [pending, setPending] = useState<{ id: string; insteadOf: typeof selectedOptionId }>()
  const owned = options.find(({ id }) => id === selectedOptionId)
  const selectedOption =
    pending && pending.insteadOf === selectedOptionId ? options.find(({ id }) => id === pending.id) : owned

  const closeDrawer = () => {
    setShowDrawer(false)
    setPending(undefined)
  }
  const apply = () => {
    selectOption(selectedOption ? selectedOption.value : null)
    closeDrawer()
  }
  const clear = (event: MouseEvent) => {
    event.stopPropagation()
    selectOption(null)
  }

  const renderEnd = () => {
    if (renderEndAdornment) return renderEndAdornment()
    return owned ? (
      <UIIconButton icon={close} size={16} color="dark" aria-label={t('CLEAR')} onClick={clear} />
    ) : (
      <UIIcon icon={chevronDown} size={16} color="medium" />
    )
  }

  return (
    <>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the button in it is for the keyboard */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: a key on that button causes a click, which comes here */}
      <div
        className={classNames(styles.field, inputRootClassname)}
        data-test-id={TestIds.DrawerSelectorId}
        onClick={() => setShowDrawer(true)}
      >
        <button
          type="button"
          aria-haspopup="dialog"
          aria-label={`${drawerTitle}, ${owned?.name ?? placeholder}`}
          className={styles.open}
        >
          <UIText variant="h4" weight="bold" color={owned ? 'dark' : 'medium'}>
            {owned?.name ?? placeholder}
          </UIText>
        </button>
        {renderEnd()}
      </div>
      <UIDialog
        type="drawer"
        isOpen={showDrawer}
        close={closeDrawer}
        backdropDismiss={false}
        rootClassName={drawerClassname}
      >
        <div className={styles.drawer} data-test-id={TestIds.DrawerContainerId}>
          <div className={styles.title}>
            <DialogTitle variant="h4" weight="semiBold" color="medium">
              {drawerTitle}
            </DialogTitle>
          </div>
          {options.length ? (
            <div className={styles.options} data-test-id={TestIds.DrawerOptionsRadioContainerId}>
              <RadioGroup
                aria-label={drawerTitle}
                radioItems={options.map(({ id, name, disabled, renderLabel }, index) => ({
                  id,
                  value: id,
                  label: name,
                  disabled,
                  renderLabel: () => renderLabel(index),
                }))}
                value={selectedOption?.id ?? ''}
                onChange={(id) => setPending({ id, insteadOf: selectedOptionId })}
                onClickRadioItem={onClickRadioItem}
              />
            </div>
          ) : (
            (drawerEmptyStateOverride ?? (
              <UIText variant="h4" color="dark" className={styles.empty}>
                {drawerEmptyStateText}
              </UIText>
            ))
          )}
          <div className={styles.buttons}>
            <UIButton expand="block" dataTestId={TestIds.DrawerApplyBtnId} onClick={apply}>
              {t('APPLY')}
            </UIButton>
            <UIButton
              expand="block"
              fill="clear"
              color="medium"
              dataTestId={TestIds.DrawerCancelBtnId}
              onClick={closeDrawer}
            >
              {t('CANCEL')}
            </UIButton>
          </div>
        </div>
      </UIDialog>
    </>
  )
}
