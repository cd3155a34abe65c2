import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { classNames } from '@/ui/classNames'
import styles from './CameraVideo.module.css'
import { readQRCodes } from './readQRCodes'
import { showRearCamera } from './showRearCamera'

interface Props {
  onScanResult: (text: string) => void
  onPlaying?: () => void
  onFailure: (error: unknown) => void
}

/** Shows the picture of the rear camera, which runs as long as the component is mounted. */
export function CameraVideo({ onScanResult, onPlaying, onFailure }: Props) {
  const video = useRef<HTMLVideoElement>(null)
  const [isPlaying, setIsPlaying] = useState(false)
  const tellText = useEffectEvent(onScanResult)
  const reportFailure = useEffectEvent(onFailure)
  useEffect(() => {
    const stopCamera = showRearCamera(video.current!, (error) => reportFailure(error))
    const stopReading = readQRCodes(video.current!, (text) => tellText(text))
    return () => {
      stopReading()
      stopCamera()
    }
  }, [])
  return (
    <video
      ref={video}
      className={classNames(styles.video, isPlaying && styles.playing)}
      autoPlay
      muted
      playsInline
      onPlaying={() => {
        setIsPlaying(true)
        onPlaying?.()
      }}
    />
  )
}
