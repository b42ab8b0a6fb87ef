import { NavigationContext } from '@react-navigation/native'
import { Component, type FunctionComponent, type ReactNode, useContext, useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { usePageTop } from '@/components/containers/ScreenFrame'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { BaseView } from '@/components/states/BaseView'
import { ElementResult } from '@/components/states/ElementResult'
import { loadFailure } from '@/components/states/loadFailure'
import type { LoadScreen } from '@/features/navigation'
import { forgetAnswers } from '@/features/request/answers'
import { dispatch } from '@/features/store'
import { translate } from '@/foundation/i18n'
import { Colors } from '@/foundation/theme/colors'
import { ground } from '@/foundation/theme/roles'
import { useOnline, useWhenBackOnline } from '@/foundation/utils/useOnline'
import { updates } from '@/platform/updates'
import { reporter } from '../boot/errors'
import type { Routes } from './routes'

type Screen = FunctionComponent<object>

const loaded = new Map<LoadScreen, Screen>()

async function fetchScreen(load: LoadScreen): Promise<void> {
  if (!loaded.has(load)) loaded.set(load, (await load()) as Screen)
}

/** Fetches the code of a screen that is about to open. */
export function preload(load: LoadScreen | undefined): void {
  // Opening the screen tries again, and tells the customer when that fails too.
  if (load) fetchScreen(load).catch(() => {})
}

export const preloadRoute = (routes: Routes, name: string) => preload(routes[name]?.load)

type FailureProps = { reason?: string; onRetry: () => void }

function Failure({ reason, onRetry }: FailureProps) {
  const navigation = useContext(NavigationContext)
  const { index = 0, type } = navigation?.getState() ?? {}
  const liesAboveOthers = type === 'stack' && index > 0
  return (
    <BaseView style={[styles.failure, { paddingTop: usePageTop() }]}>
      {liesAboveOthers ? <HeaderMenu onPressBack={() => navigation?.goBack()} /> : null}
      <View style={styles.reason}>
        <ElementResult props={{ ...loadFailure(true, reason), actionButton: onRetry }} />
      </View>
    </BaseView>
  )
}

/**
 * Shown when the code of a screen couldn't be loaded. If the connection was missing, the screen opens by itself once it
 * is back.
 */
function NotLoaded({ onRetry }: { onRetry: () => void }) {
  const { isOnline } = useOnline(true)
  useWhenBackOnline(onRetry)
  function reload(): void {
    onRetry()
    void updates.leaveOldVersion()
  }
  return <Failure reason={isOnline ? undefined : translate('fetchAPI.no_connected')} onRetry={reload} />
}

type BoundaryProps = { screen?: string; children: ReactNode }

/** An error in one screen shows a failure there, and doesn't close the app. */
class ScreenBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown): void {
    reporter(error)
  }

  componentWillUnmount(): void {
    if (this.state.hasFailed) this.forget()
  }

  /** Drops the answers that the screen has loaded. Otherwise it would break on the same data each time it is drawn. */
  forget(): void {
    if (this.props.screen) dispatch(forgetAnswers(this.props.screen))
  }

  beginAnew = (): void => {
    this.forget()
    this.setState({ hasFailed: false })
  }

  render(): ReactNode {
    return this.state.hasFailed ? <Failure onRetry={this.beginAnew} /> : this.props.children
  }
}

/** In ms. Most screens are loaded by then, and a spinner would only flicker. */
const SLOW = 400

function Waiting() {
  const [isSlow, setSlow] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SLOW)
    return () => clearTimeout(timer)
  }, [])
  return (
    <View style={styles.page}>
      {isSlow ? (
        <ActivityIndicator accessibilityLabel="Đang tải dữ liệu" size="large" color={Colors.PRIMARY} />
      ) : null}
    </View>
  )
}

/**
 * In ms. Not every failure ends with the connection's return: what was on its way before may fail after it, and some
 * lines are dead without the phone's knowing.
 */
const TRIES_AGAIN_AFTER = 10_000

type Props = {
  load: LoadScreen
  screenProps?: { route?: { name: string } }
}

/**
 * A screen whose code is fetched when it is first drawn. Not by `Suspense`: React shows what was suspended 300 ms
 * late, so as not to flicker, and each first opening of a screen would feel slow.
 */
export function LazyScreen({ load, screenProps }: Props) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading')
  const Loaded = loaded.get(load)

  useEffect(() => {
    let isMounted = true
    const end = (result: typeof state) => () => {
      if (isMounted) setState(result)
    }
    if (!Loaded && state !== 'failed') fetchScreen(load).then(end('ready'), end('failed'))
    return () => {
      isMounted = false
    }
  }, [load, Loaded, state])

  // Unseen, so that the button stays in its place.
  useEffect(() => {
    if (state !== 'failed') return
    const tryAgain = () =>
      fetchScreen(load).then(
        () => setState('ready'),
        () => {},
      )
    const timer = setInterval(tryAgain, TRIES_AGAIN_AFTER)
    return () => clearInterval(timer)
  }, [load, state])

  if (Loaded) {
    return (
      <ScreenBoundary screen={screenProps?.route?.name}>
        <Loaded {...screenProps} />
      </ScreenBoundary>
    )
  }
  return state === 'failed' ? <NotLoaded onRetry={() => setState('loading')} /> : <Waiting />
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: ground.page },
  failure: { backgroundColor: Colors.WHITE },
  reason: { flex: 1, justifyContent: 'center' },
})
