/**
 * Plays the picture of the rear camera in a video, until the returned function is called. `onFailure` gets the error if
 * the camera can't start, or an event if it stops later.
 */
export function showRearCamera(video: HTMLVideoElement, onFailure: (error: unknown) => void): () => void {
  let isOver = false
  const fail = (error: unknown) => isOver || onFailure(error)
  // In an async function, because `mediaDevices` is missing on pages without HTTPS and would throw here.
  const starting = (async () =>
    navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } }))()
  starting.then((camera) => {
    if (isOver) return
    video.srcObject = camera
    // "ended" fires when the person or the system has stopped the camera, but not for our own `stop()`.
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
