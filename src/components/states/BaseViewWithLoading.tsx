import { memo, type ReactNode } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { useWhenBackOnline } from '@/foundation/utils/useOnline'
import { STATUS_CODE_NETWORK_408 } from '@/network/errors'
import { AnimationView } from '@/platform/animation'
import { ElementResult, type ElementResultProps } from './ElementResult'
import { loadFailure, RELOAD } from './loadFailure'

export type BaseViewWithLoadingProps = {
  isLoading?: boolean | null
  isSuccess?: boolean | null
  /** The successful answer holds nothing to show. */
  isEmpty?: boolean | null
  isError?: boolean | null
  errorCode?: number | null
  children?: ReactNode
  messageLoading?: string
  messageEmpty?: string
  messageEmptyDescription?: string
  messageError?: string
  messageNetworkErrorCustom?: string
  /** Loads again. Pages that can be pulled down await the promise that it returns. */
  actionRetry?: () => unknown
  /** Hides the button of the empty state. After a failure it always shows. */
  hideButtonRetry?: boolean
  styleImageIcon?: StyleProp<ImageStyle>
  renderLoadingView?: () => ReactNode
  renderEmptyView?: () => ReactNode
  renderErrorView?: () => ReactNode
  renderErrorNetwork?: () => ReactNode
}

export type BodyState = 'loading' | 'empty' | 'content' | 'networkError' | 'error'

type Flags = Pick<BaseViewWithLoadingProps, 'isLoading' | 'isSuccess' | 'isEmpty' | 'isError' | 'errorCode'>

/** Loading wins over everything, a success over a failure. */
export function bodyStateOf({ isLoading, isSuccess, isEmpty, isError, errorCode }: Flags): BodyState {
  if (isLoading) return 'loading'
  if (isSuccess && isEmpty) return 'empty'
  if (!isError || isSuccess) return 'content'
  return errorCode === STATUS_CODE_NETWORK_408 ? 'networkError' : 'error'
}

const Loading = memo(function Loading({ message }: { message?: string }) {
  return (
    <View style={styles.loading} accessibilityRole="progressbar" accessibilityLabel={message}>
      <View style={styles.loaderBox}>
        <AnimationView source={animations.loading} style={styles.loader} />
      </View>
      {message ? <MyText text={message} style={styles.loadingText} /> : null}
    </View>
  )
})

type ResultProps = Omit<ElementResultProps, 'containerStyle'> & { isLower?: boolean }

/** Keeps clear of a tab bar below. */
const Result = memo(function Result({ isLower, ...props }: ResultProps) {
  const { bottom } = useInsets()
  return (
    <View style={[styles.result, isLower && styles.lower, { paddingBottom: bottom + 56 }]}>
      <ElementResult props={props} />
    </View>
  )
})

/** Where the connection was gone, the page loads again once that is back. */
function Failure(props: ResultProps) {
  useWhenBackOnline(props.actionButton)
  return <Result {...props} />
}

/** The body of a screen: what its request has come to. */
export function BaseViewWithLoading(props: BaseViewWithLoadingProps) {
  const { messageError, actionRetry, styleImageIcon } = props

  switch (bodyStateOf(props)) {
    case 'loading':
      return props.renderLoadingView ? props.renderLoadingView() : <Loading message={props.messageLoading} />
    case 'empty':
      return props.renderEmptyView ? (
        props.renderEmptyView()
      ) : (
        <Result
          nameImage="ic_empty"
          content={props.messageEmpty}
          descriptionEmpty={props.messageEmptyDescription}
          nameButton={RELOAD}
          actionButton={actionRetry}
          hideButtonRetry={props.hideButtonRetry}
        />
      )
    case 'networkError':
      return props.renderErrorNetwork ? (
        props.renderErrorNetwork()
      ) : (
        <Failure
          {...loadFailure(true, props.messageNetworkErrorCustom || messageError)}
          isLower
          actionButton={actionRetry}
          styleImageIcon={styleImageIcon}
        />
      )
    case 'error':
      return props.renderErrorView ? (
        props.renderErrorView()
      ) : (
        <Failure
          {...loadFailure(false, messageError)}
          actionButton={actionRetry}
          styleImageIcon={styleImageIcon}
        />
      )
    case 'content':
      return <View style={styles.content}>{props.children}</View>
  }
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  loading: {
    flex: 1,
    width: constants.width,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  loaderBox: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 48, height: 48 },
  loadingText: { marginTop: 8, marginHorizontal: 32, color: Colors.BLACK, textAlign: 'center' },
  result: { flexGrow: 1, justifyContent: 'center' },
  lower: { paddingTop: 20 },
})
