/** Reports when the network returns and when it is lost. */
export class NetworkConnectionHandler {
  private isOnline = navigator.onLine
  private readonly listening = new AbortController()

  constructor(onChange: (isOnline: boolean) => void) {
    const { signal } = this.listening
    window.addEventListener('offline', () => this.change(false, onChange), { signal })
    window.addEventListener('online', () => this.isOnline || this.change(true, onChange), { signal })
  }

  stop(): void {
    this.listening.abort()
  }

  private change(isOnline: boolean, onChange: (isOnline: boolean) => void): void {
    this.isOnline = isOnline
    onChange(isOnline)
  }
}
