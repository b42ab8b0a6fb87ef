import { Component, type FunctionComponent, type ReactNode, Suspense, use } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseView } from '@/components/states/BaseView'
import { ElementResult } from '@/components/states/ElementResult'
import { Colors } from '@/foundation/theme/colors'
import { reporter } from '../boot/errors'
import type { LoadScreen } from './routes'

const loaded = new Map<LoadScreen, Promise<FunctionComponent<object>>>()

function screenOf(load: LoadScreen): Promise<FunctionComponent<object>> {
  const screen = loaded.get(load) ?? (load() as Promise<FunctionComponent<object>>)
  loaded.set(load, screen)
  return screen
}

/** Fetches the code of a screen that is about to open. */
export function preload(load: LoadScreen | undefined): void {
  // Whoever opens the screen is told of a failure.
  if (load) screenOf(load).catch(() => {})
}

type BoundaryProps = { onRetry: () => void; children: ReactNode }

/** A screen that cannot be loaded or drawn must not take the app with it. */
class ScreenBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown): void {
    reporter(error)
  }

  retry = (): void => {
    this.props.onRetry()
    this.setState({ hasFailed: false })
  }

  render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children
    return (
      <BaseView style={styles.failure}>
        <ElementResult
          props={{
            nameImage: 'ic_network',
            content: 'Gián đoạn khi tải dữ liệu',
            descriptionEmpty: 'Hệ thống tạm gián đoạn.\nAnh/Chị vui lòng thực hiện lại sau ít phút.',
            nameButton: 'Tải lại trang',
            actionButton: this.retry,
          }}
        />
      </BaseView>
    )
  }
}

type Props = {
  load: LoadScreen
  /** What the screen itself is given. */
  screenProps?: object
}

function Screen({ load, screenProps }: Props) {
  const Loaded = use(screenOf(load))
  return <Loaded {...screenProps} />
}

/** A screen whose code is fetched when it is first drawn. */
export const LazyScreen = (props: Props) => (
  <ScreenBoundary onRetry={() => loaded.delete(props.load)}>
    <Suspense fallback={<View style={styles.page} />}>
      <Screen {...props} />
    </Suspense>
  </ScreenBoundary>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.BACKGROUNG_APP },
  failure: { justifyContent: 'center', backgroundColor: Colors.WHITE },
})
