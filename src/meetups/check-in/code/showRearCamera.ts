/**
 * Plays in a video what the camera sees that looks away from the person, until the returned function is called. The
 * failure says why there is no picture, or none any more.
 */
export function showRearCamera(video: HTMLVideoElement, onFailure: (error: unknown) => void): () => void {
  let isOver = false
  const fail = (error: unknown) => isOver || onFailure(error)
  // In a promise of its own: an unsafe page has no `mediaDevices`.
  const starting = (async () =>
    navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } }))()
  starting.then((camera) => {
    if (isOver) return
    video.srcObject = camera
    // The person or the system has taken it away. Whoever stops it here hears nothing.
    for (const track of camera.getTracks()) track.addEventListener('ended', fail)
  }, fail)
  return () => {
    isOver = true
    starting.then(
      (camera) => {
        for (const track of camera.getTracks()) track.stop()
      },
      () => {},
    )
  }
}
