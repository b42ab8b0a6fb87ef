import type { ReactNode } from 'react'
import { ActivityIndicator, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import type { PictureSource } from '@/foundation/pictures/Picture'
import { XProduct, XTickets } from '../skeletons/rows'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { ElementResult } from './ElementResult'

export type BaseViewWithLoadingProps = {
  /** Wins over the other three. */
  isLoading?: boolean
  /** Wins over a failure. */
  isSuccess?: boolean
  /** The successful answer holds nothing to show. */
  isEmpty?: boolean
  isError?: boolean
  children?: ReactNode
  messageLoading?: string
  /** Blocks in place of the spinner: 1 for tickets, 2 for products; any other number leaves the page white. */
  loadingSkeletonType?: number | null
  messageEmpty?: string
  messageError?: string
  buttonRetry?: string
  actionRetry?: () => void
  /** Stands above the text of a failure. */
  isErrorIcon?: PictureSource
  styleImageIcon?: StyleProp<ImageStyle>
}

const FAILED = 'Đã có sự cố xảy ra khi lấy dữ liệu vui lòng thử lại!'
const PLACES = ['first', 'second', 'third', 'fourth']

type LoadingProps = Pick<BaseViewWithLoadingProps, 'loadingSkeletonType' | 'messageLoading'>

function Loading({ loadingSkeletonType, messageLoading }: LoadingProps) {
  if (loadingSkeletonType != null) {
    const Row = { 1: XTickets, 2: XProduct }[loadingSkeletonType]
    return <View style={styles.rows}>{Row ? PLACES.map((place) => <Row key={place} />) : null}</View>
  }
  return (
    <View style={styles.loading} role="progressbar" aria-label={messageLoading}>
      <ActivityIndicator size="large" color="#006ee9" />
      <MyText text={messageLoading} addSize={2} style={styles.message} />
    </View>
  )
}

/** The body of a screen: what its request has come to. */
export function BaseViewWithLoading(props: BaseViewWithLoadingProps) {
  const { isSuccess, isEmpty, isError, messageEmpty, messageError, buttonRetry, actionRetry } = props
  if (props.isLoading) return <Loading {...props} />
  if (isSuccess && isEmpty) {
    return (
      <View style={styles.empty}>
        <ElementResult props={{ content: messageEmpty, hideButtonRetry: true }} />
      </View>
    )
  }
  if (isSuccess || !isError) return props.children
  return (
    <View style={styles.failure}>
      <ElementResult
        props={{
          isErrorIconUri: props.isErrorIcon,
          styleImageIcon: props.styleImageIcon,
          content: typeof messageError === 'string' && messageError ? messageError : FAILED,
          nameButton: buttonRetry || 'Thử lại',
          actionButton: actionRetry,
          hideButtonRetry: false,
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  loading: {
    flex: 1,
    width: Mixins.width,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: '#ffffff',
  },
  rows: {
    flex: 1,
    width: Mixins.width,
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: '#ffffff',
  },
  message: { color: '#aedef4', textAlign: 'center' },
  empty: {
    flexGrow: 1,
    width: Mixins.width,
    paddingHorizontal: Mixins.scale(30),
    backgroundColor: '#ffffff',
  },
  failure: { flex: 1, width: Mixins.width },
})
