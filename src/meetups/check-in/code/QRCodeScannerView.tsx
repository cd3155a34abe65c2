import { useState } from 'react'
import { CameraFailure } from './CameraFailure'
import { CameraVideo } from './CameraVideo'

interface Props {
  /** Called with each text that is read, so again and again while the camera sees the same code. */
  onScanResult: (text: string) => void
  /** The picture has begun to move, which it may do more than once. */
  onLoad?: () => void
  className?: string
}

/** Reads the codes that somebody holds before the rear camera. */
export function QRCodeScannerView({ onScanResult, onLoad, className }: Props) {
  const [failure, setFailure] = useState<{ error: unknown }>()
  return (
    <div className={className}>
      {failure ? (
        <CameraFailure error={failure.error} retry={() => setFailure(undefined)} />
      ) : (
        <CameraVideo
          onScanResult={onScanResult}
          onPlaying={onLoad}
          onFailure={(error) => setFailure({ error })}
        />
      )}
    </div>
  )
}
