import { Component, type ComponentType, type ReactNode } from 'react'
import type { ImageStyle, StyleProp } from 'react-native'
import { followFocus, type ScreenNavigation } from '@/components/containers/navigation'
import { scriptManager } from '@/device/scripts/scriptManager'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { asyncStore } from '@/platform/asyncStore'
import { reachability } from '@/platform/reachability'
import { BuiltInLoadingView } from './BuiltInLoadingView'
import { downloadModule } from './downloadModule'
import { ErrorView } from './ErrorView'
import type { KitFrameProps } from './KitFrame'
import { LazyView } from './LazyView'
import { MyErrorBoundary } from './MyErrorBoundary'
import { CLEAN_CACHE_REPACK } from './RepackKRV'

/** A feature module and which of its entries to show, like "./Main". */
export type InfoModule = { namePlugin: string; container: string }

export type WrapperRepackProps = {
  infoModule: InfoModule
  navigation: ScreenNavigation
  /** The title while the module loads. */
  name?: string
  /** Loads the module each time the screen gains focus, not only once; true when absent. */
  initWhenFocus?: boolean
  customLoading?: (percentComplete: number) => ReactNode
  customErrorView?: (reload: () => void) => ReactNode
  /** Called with the module's version when all its scripts are found. */
  handleVersion?: (version: string) => void
  /** These dress the built-in views only. */
  source?: PictureSource
  style?: { color?: string }
  versionText?: string
  icGoBack?: PictureSource
  styleIconGoBack?: StyleProp<ImageStyle>
  icHome?: PictureSource
  styleIconHome?: StyleProp<ImageStyle>
  homeNavigator?: () => void
  icError?: PictureSource | object
  /** The module's view receives every property, these and others. */
  [handedOn: string]: unknown
}

type State = {
  /** Loads the module's view. Missing: nothing is drawn. */
  ContainerModule?: () => Promise<ComponentType<object>>
  /** A script has failed, of this module or another one. */
  isErrorOrTimeout: boolean
  lostConnection: boolean
  /** From 0 to 1. */
  percentComplete: number
  versionModules: string
}

/** Loads a feature module and shows it, how far it has come, or what went wrong. */
export class WrapperRepack extends Component<WrapperRepackProps, State> {
  state: State = { isErrorOrTimeout: false, lostConnection: false, percentComplete: 0, versionModules: '' }

  /** How many scripts, of all modules, were looked for, and how many of them were found. */
  private scriptId = 0
  private scriptIdCurrent = 0
  private starts = 0
  private isDrawn = false
  private ends: (() => void)[] = []

  componentDidMount(): void {
    if (this.props.initWhenFocus ?? true) {
      const onFocus = () => this.componentWillFocus()
      this.ends.push(followFocus(this.props.navigation, { onFocus, onBlur: () => {} }))
    } else this.componentWillFocus()
    this.setListenerScriptManager()
    void this.getVersionModule()
  }

  componentWillUnmount(): void {
    for (const end of this.ends) end()
  }

  setListenerScriptManager(): void {
    const onResolving = () => {
      this.scriptId += 1
      void this.getVersionModule()
    }
    const onResolved = () => {
      this.scriptIdCurrent += 1
      // Hence `min`: a search that began before this view was there is counted only when it ends.
      const percentComplete = this.scriptId > 1 ? Math.min(1, this.scriptIdCurrent / this.scriptId) : 0.25
      this.setState({ percentComplete })
      if (percentComplete === 1) this.props.handleVersion?.(this.state.versionModules)
    }
    this.ends.push(
      scriptManager.on('resolving', onResolving),
      scriptManager.on('resolved', onResolved),
      // A module that is shown, such as a call, goes on when a script of another one fails.
      scriptManager.on('error', () => this.setState({ isErrorOrTimeout: !this.isDrawn })),
    )
  }

  componentWillFocus(): void {
    this.fetchModule()
  }

  fetchModule(): void {
    if (this.props.infoModule) this.initModule()
  }

  /** Begins with a new view each time, so the module starts afresh. */
  initModule(): void {
    const { namePlugin, container } = this.props.infoModule
    const ContainerModule = () => downloadModule(namePlugin, container)
    this.starts += 1
    this.isDrawn = false
    this.setState({ ContainerModule, isErrorOrTimeout: false })
  }

  resetModule(): void {
    this.setState({ ContainerModule: undefined })
  }

  async getVersionModule(): Promise<void> {
    try {
      const stored = await asyncStore.getItem(this.props.infoModule.namePlugin)
      const version = stored && JSON.parse(stored)?.version
      if (version) this.setState({ versionModules: String(version) })
    } catch (error) {
      console.debug('CHECK ERROR GET VERSION MODULE', error)
    }
  }

  async checkInternet(): Promise<void> {
    const state = await reachability.fetch().catch(() => undefined)
    this.setState({ lostConnection: !state?.isConnected })
  }

  /** Deletes the module's scripts from the phone, which may be the cause of the failure. */
  async deleteScriptInvalid(): Promise<void> {
    const { namePlugin } = this.props.infoModule
    // Begun first, so that the next load finds this note and keeps no scripts, which would be deleted here.
    const written = asyncStore.setItem(CLEAN_CACHE_REPACK, namePlugin)
    await Promise.allSettled([scriptManager.invalidateScripts([namePlugin]), written])
  }

  refetchingModule = (): void => {
    void this.checkInternet()
    void this.deleteScriptInvalid()
    this.initModule()
  }

  private onDrawn = (): void => {
    this.isDrawn = true
    void scriptManager.prove(this.props.infoModule.namePlugin)
  }

  private onCatch = async (): Promise<void> => {
    if (await scriptManager.goBackToLast(this.props.infoModule.namePlugin)) this.initModule()
  }

  LoadingIndicator = (): ReactNode => {
    const { percentComplete, versionModules } = this.state
    const { customLoading, source, style, name, versionText } = this.props
    if (customLoading) return customLoading(percentComplete)
    return (
      <BuiltInLoadingView
        {...this.frame()}
        source={source}
        percentComplete={percentComplete}
        color={style?.color}
        name={name}
        version={versionModules}
        versionText={versionText}
      />
    )
  }

  private frame(): KitFrameProps {
    const { navigation, icGoBack, styleIconGoBack, icHome, styleIconHome, homeNavigator } = this.props
    return {
      navigation,
      iconGoBack: icGoBack,
      styleIconGoBack,
      iconHome: icHome,
      styleIconHome,
      homeNavigator,
    }
  }

  render(): ReactNode {
    const { ContainerModule, isErrorOrTimeout, lostConnection } = this.state
    const { customErrorView, navigation, icError } = this.props
    if (!ContainerModule) return null
    if (!isErrorOrTimeout && !lostConnection) {
      return (
        <MyErrorBoundary
          key={this.starts}
          onCatch={this.onCatch}
          customErrorView={customErrorView}
          navigation={navigation}
          reloadModule={this.refetchingModule}
        >
          <LazyView
            load={ContainerModule}
            renderLoading={this.LoadingIndicator}
            viewProps={this.props}
            onDrawn={this.onDrawn}
          />
        </MyErrorBoundary>
      )
    }
    if (customErrorView) return customErrorView(this.refetchingModule)
    return <ErrorView {...this.frame()} iconError={icError} reloadModule={this.refetchingModule} />
  }
}
