const FRAMES_PER_SECOND = 10
const MIN_FRAMES = 10
const MAX_FRAMES = 100
/** In pixels. */
const LARGEST = 300

interface GifPlan {
  /** In whole pixels. */
  width: number
  height: number
  /** For each picture, the second of the video that it shows. */
  times: number[]
}

/** Plans the GIF for a video. A long one gets fewer pictures per second. */
export function planGif({
  duration,
  videoWidth,
  videoHeight,
}: Pick<HTMLVideoElement, 'duration' | 'videoWidth' | 'videoHeight'>): GifPlan {
  const wanted = Math.floor(duration * FRAMES_PER_SECOND)
  const count = Math.min(Math.max(wanted, MIN_FRAMES), MAX_FRAMES)
  const scale = Math.min(1, LARGEST / videoWidth, LARGEST / videoHeight)
  return {
    width: Math.max(1, Math.floor(videoWidth * scale)),
    height: Math.max(1, Math.floor(videoHeight * scale)),
    times: Array.from({ length: count }, (_, index) => (index * duration) / count),
  }
}
