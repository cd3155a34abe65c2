import { useState } from 'react'
import { Samples } from '../gallery/Samples'
import { UITextArea } from '../inputs/UITextArea'
import { MarkdownText } from './MarkdownText'

const ANNOUNCEMENT = `## The spring walk begins

Meet us **on Saturday** at the fountain, or find your own way by [the map](/map). All that counts is on
[our site](https://example.org/spring-walk).

- Bring water
- Bring a *friend*, or ~~two~~ three

1. Check in
2. Walk

| Stop | Saturday | Sunday | Thursday | Badges | Walkers |
|---|---|---|---|---|---|
| Fountain | 10:00 | 11:00 | 17:30 | Harbourmaster | Everybody |
| Old mill | 11:30 | 13:00 | 19:00 | Windcatcher | Whoever knows it |

> Rain or shine.

<b>HTML</b> stays text.`

export default function MarkdownGallery() {
  const [md, setMd] = useState(ANNOUNCEMENT)
  return (
    <Samples name="An announcement, to be edited">
      <div style={{ flex: '1 1 280px', minWidth: 0, alignSelf: 'start' }}>
        <UITextArea
          label="Markdown"
          value={md}
          rows={12}
          autoGrow
          onionInput={({ detail }) => setMd(detail.value ?? '')}
        />
      </div>
      <div style={{ flex: '1 1 280px', minWidth: 0, alignSelf: 'start' }}>
        <MarkdownText md={md} />
      </div>
    </Samples>
  )
}
