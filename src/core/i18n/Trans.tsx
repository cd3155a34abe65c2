import type { ReactElement } from 'react'
import { Trans as LibraryTrans } from 'react-i18next/TransWithoutContext'
import type { TextKey } from './TextKey'
import type { TextValues } from './useTranslation'

interface Props {
  i18nKey: TextKey
  values?: TextValues
  /** What draws each tagged part of the text, by the name of its tag. */
  components?: Record<string, ReactElement>
}

/** A text of which some parts are more than text, such as a link. */
export const Trans = ({ i18nKey, values, components }: Props) => (
  <LibraryTrans
    i18nKey={i18nKey as string}
    values={values}
    components={components}
    // A name that is filled in may contain "<", which would be taken for a tag.
    tOptions={{ interpolation: { escapeValue: true } }}
    shouldUnescape
  />
)
