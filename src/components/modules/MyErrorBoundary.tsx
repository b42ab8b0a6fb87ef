import { Component, type ReactNode } from 'react'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { LoggerWSError } from '@/foundation/logging/logger'
import { ErrorView } from './ErrorView'

type Props = {
  children?: ReactNode
  customErrorView?: (reload: () => void) => ReactNode
  reloadModule: () => void
  navigation: ScreenNavigation
  onCatch: () => void
}

type State = { hasError: boolean; errorInfo?: string }

/** A feature module that can't be drawn must not take the app with it. */
export class MyErrorBoundary extends Component<Props, State> {
  state: State = { hasError: false }

  static getDerivedStateFromError = (): State => ({ hasError: true })

  componentDidCatch(error: unknown): void {
    this.props.onCatch()
    try {
      // JSON leaves these three out of an error, unless they are copied.
      const { name, message, stack } = Object(error) as Partial<Error>
      const errorInfo = JSON.stringify({ ...Object(error), name, message, stack })
      this.setState({ errorInfo })
      LoggerWSError('REPORT_CRASH_APP_REPORT', errorInfo)
    } catch (failure) {
      LoggerWSError('REPORT_CRASH_APP', (failure as Error).message)
    }
  }

  reloadModule = (): void => {
    this.setState({ hasError: false, errorInfo: undefined })
    this.props.reloadModule()
  }

  render(): ReactNode {
    const { children, customErrorView, navigation } = this.props
    if (!this.state.hasError) return children
    if (customErrorView) return customErrorView(this.reloadModule)
    return (
      <ErrorView errorInfo={this.state.errorInfo} reloadModule={this.reloadModule} navigation={navigation} />
    )
  }
}
