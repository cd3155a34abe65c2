import { defineCustomElement } from '@ionic/core/components/ion-textarea.js'
import { type JSX, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { classNames } from '../classNames'
import { useControlClass } from '../controls/useControlClass'
import { withFlushSync } from '../controls/withFlushSync'
import type { ThemeColor } from '../text/ThemeColor'
import field from './Field.module.css'
import { FieldLabel } from './FieldLabel'
import { focusNewField } from './focusNewField'
import './keepPlaceOnTap'

defineCustomElement()

interface Props extends Omit<JSX.IntrinsicElements['ion-textarea'], 'ref' | 'label'> {
  label?: string
  labelColor?: ThemeColor
  /** The class of the box around the field. */
  className?: string
  textareaClassName?: string
  textareaRef?: Ref<HTMLIonTextareaElement>
  dataTestId?: string
}

/** A field for several lines. `onionInput` is called on every change, `onionChange` when the field is left. */
export function UITextArea({
  label,
  labelColor,
  className,
  textareaClassName,
  textareaRef,
  autofocus = false,
  dataTestId,
  onionInput,
  ...fieldProps
}: Props) {
  const box = useRef<HTMLDivElement>(null)
  useImperativeHandle(textareaRef, () => box.current!.querySelector('ion-textarea')!)

  useEffect(() => {
    if (autofocus) void focusNewField(box.current!.querySelector('ion-textarea')!)
  }, [autofocus])

  return (
    <>
      {label && <FieldLabel color={labelColor}>{label}</FieldLabel>}
      <div ref={box} className={classNames(field.box, className)}>
        <ion-textarea
          // The empty label that Ionic puts around the field would take precedence over the placeholder.
          aria-label={label ?? fieldProps.placeholder}
          // Ionic turns off the keyboard's help with sentences.
          autocapitalize="sentences"
          spellcheck
          {...fieldProps}
          ref={useControlClass(textareaClassName)}
          data-test-id={dataTestId}
          onionInput={withFlushSync(onionInput)}
        />
      </div>
    </>
  )
}
