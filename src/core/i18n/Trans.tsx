import { chunk } from 'es-toolkit'
import { cloneElement, Fragment, type ReactElement } from 'react'
import { fillText, findText, type TextValues } from './findText'
import type { TextKey } from './TextKey'

interface Props {
  i18nKey: TextKey
  values?: TextValues
  /** What draws each tagged part of the text, by the name of its tag. */
  components: Record<string, ReactElement>
}

/** Finds "<LINK>words</LINK>" and "<SENDER/>". */
const TAG = /<(\w+)(?:\/>|>(.*?)<\/\1>)/s

/** A text of which some parts are more than text, such as a link. */
export function Trans({ i18nKey, values, components }: Props) {
  // The values are filled in after the tags have been found, since a name may contain "<".
  const draw = (text: string) =>
    chunk(text.split(TAG), 3).map(([words = '', tag, content], index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change places
      <Fragment key={index}>
        {fillText(words, values)}
        {tag && cloneElement(components[tag] ?? <Fragment />, {}, ...(content ? [draw(content)] : []))}
      </Fragment>
    ))
  return draw(findText(i18nKey, values))
}
