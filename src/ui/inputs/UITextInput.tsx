import { defineCustomElement } from '@ionic/core/components/ion-input.js'
import { type JSX, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { classNames } from '../classNames'
import { withFlushSync } from '../controls/withFlushSync'
import '../controls/ionic'
import type { ThemeColor } from '../text/ThemeColor'
import field from './Field.module.css'
import { FieldLabel } from './FieldLabel'
import { focusNewField } from './focusNewField'
import './keepPlaceOnTap'
import styles from './UITextInput.module.css'

defineCustomElement()

interface Props extends Omit<JSX.IntrinsicElements['ion-input'], 'ref' | 'label'> {
  label?: string
  labelColor?: ThemeColor
  startAdornment?: ReactNode
  endAdornment?: ReactNode
  inputRef?: Ref<HTMLIonInputElement>
  /** The class of the row that holds the field and its adornments. */
  className?: string
  dataTestId?: string
}

/** A field for one line. `onionInput` is called on every change, `onionChange` when the field is left. */
export function UITextInput({
  label,
  labelColor,
  startAdornment,
  endAdornment,
  maxlength = 120,
  autofocus = false,
  inputRef,
  className,
  dataTestId,
  onionInput,
  ...fieldProps
}: Props) {
  const input = useRef<HTMLIonInputElement>(null)
  useImperativeHandle(inputRef, () => input.current!)

  useEffect(() => {
    if (autofocus) void focusNewField(input.current!)
  }, [autofocus])

  return (
    <>
      {label && <FieldLabel color={labelColor}>{label}</FieldLabel>}
      <div className={classNames(field.box, styles.row, className)}>
        {startAdornment}
        <ion-input
          // The empty label that Ionic puts around the field would take precedence over the placeholder.
          aria-label={label ?? fieldProps.placeholder}
          {...fieldProps}
          ref={input}
          maxlength={maxlength}
          data-test-id={dataTestId}
          onionInput={withFlushSync(onionInput)}
        />
        {endAdornment}
      </div>
    </>
  )
}
