import { Component, type ReactNode } from 'react'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'

interface Props {
  children?: ReactNode
  onError: (error: unknown) => void
  /** `clearError` renders the children again. */
  renderError: (clearError: () => void) => ReactNode
}

/**
 * Renders its children until one of them fails. Perhaps only their code could not be loaded, so they are tried again
 * once the network or the server is back.
 */
export class BaseErrorBoundary extends Component<Props, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError = () => ({ hasError: true })

  private stopWaiting = () => {}

  override componentDidCatch(error: unknown) {
    this.stopWaiting()
    this.stopWaiting = onNetworkRecovery(this.clearError)
    this.props.onError(error)
  }

  override componentWillUnmount() {
    this.stopWaiting()
  }

  private readonly clearError = () => {
    this.stopWaiting()
    this.setState({ hasError: false })
  }

  override render() {
    return this.state.hasError ? this.props.renderError(this.clearError) : this.props.children
  }
}
