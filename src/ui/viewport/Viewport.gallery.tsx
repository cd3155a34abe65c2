import { useState } from 'react'
import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import { IntersectionViewportObserver } from './IntersectionViewportObserver'
import { IntersectionViewportProvider } from './IntersectionViewportProvider'
import { useUIBreakpoint } from './UIBreakpointContext'
import { UIBreakpointProvider } from './UIBreakpointProvider'

function Row({ name }: { name: string }) {
  const [isInView, setIsInView] = useState(false)
  return (
    <IntersectionViewportObserver
      onElementEnter={() => setIsInView(true)}
      onElementLeave={() => setIsInView(false)}
    >
      <UIText variant="h4" color={isInView ? 'success' : 'dark'}>
        {`${name} ${isInView ? 'is in view' : 'is out of view'}`}
      </UIText>
    </IntersectionViewportObserver>
  )
}

const Platform = () => <UIText variant="h4">{useUIBreakpoint().webPlatform}</UIText>

export default function ViewportGallery() {
  return (
    <>
      <Samples name="Half a second after a scroll, each row knows whether it is in view">
        <IntersectionViewportProvider tabIndex={0} style={{ width: '100%', height: 120, overflowY: 'auto' }}>
          {Array.from({ length: 20 }, (_, row) => `Row ${row + 1}`).map((name) => (
            <Row key={name} name={name} />
          ))}
        </IntersectionViewportProvider>
      </Samples>
      <Samples name="The kind of screen that a web page is shown on">
        <UIBreakpointProvider>
          <Platform />
        </UIBreakpointProvider>
      </Samples>
    </>
  )
}
