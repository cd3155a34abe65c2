import { Component, type ReactNode } from 'react'

interface Props {
  children?: ReactNode
  onError: (error: unknown) => void
  /** `clearError` renders the children again. */
  renderError: (clearError: () => void) => ReactNode
}

/** Draws its children until one of them fails while rendering. */
export class CatchErrors extends Component<Props, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError = () => ({ hasError: true })

  override componentDidCatch(error: unknown) {
    this.props.onError(error)
  }

  private readonly clearError = () => this.setState({ hasError: false })

  override render() {
    return this.state.hasError ? this.props.renderError(this.clearError) : this.props.children
  }
}
