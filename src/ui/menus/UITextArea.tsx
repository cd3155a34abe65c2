import { defineCustomElement } from '@ionic/core/components/ion-textarea.js'
import { type JSX, type Ref, useImperativeHandle, useRef } from 'react'
import { classNames } from '../classNames'
import { useControlClass } from '../controls/useControlClass'
import type { ThemeColor } from '../text/ThemeColor'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import styles from './UITextArea.module.css'

defineCustomElement()

interface Props extends Omit<JSX.IntrinsicElements['ion-textarea'], 'ref' | 'label'> {
  label?: string
  labelColor?: ThemeColor
  /** Of the box around the field. */
  className?: string
  textareaClassName?: string
  textareaRef?: Ref<HTMLIonTextareaElement>
  dataTestId?: string
}

/** A field for several lines. `onionInput` hears each letter, `onionChange` the text when the field is left. */
export function UITextArea({
  label,
  labelColor = 'medium',
  className,
  textareaClassName,
  textareaRef,
  dataTestId,
  ...fieldProps
}: Props) {
  const box = useRef<HTMLDivElement>(null)
  useImperativeHandle(textareaRef, () => box.current!.querySelector('ion-textarea')!)

  return (
    <>
      {label && (
        <div className={styles.label} aria-hidden>
          <UIText weight="bold" color={labelColor}>
            {label}
          </UIText>
          <UISpacer h={4} />
        </div>
      )}
      <div ref={box} className={classNames(styles.box, className)}>
        <ion-textarea
          aria-label={label}
          {...fieldProps}
          ref={useControlClass(classNames(styles.field, textareaClassName))}
          data-test-id={dataTestId}
        />
      </div>
    </>
  )
}
