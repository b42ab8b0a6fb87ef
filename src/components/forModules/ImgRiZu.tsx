import { memo, type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { ImagesViewer } from '@/components/media/viewers'
import { _reSizeImage } from '@/foundation/utils/picture'

export const constResizeMode = {
  contain: 'contain',
  cover: 'cover',
  center: 'center',
  stretch: 'stretch',
} as const

type Props = {
  dataImage: { uri: string; thumnail?: string }
  /** Told of the small copy when one had to be made. */
  saveThumnail?: (change: { uri: string; thumnail: string }) => void
  resizeMode?: keyof typeof constResizeMode
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/**
 * Shows a photo of the phone as a small copy, which is made when there is none. Only new `children` draw it again, no
 * other property.
 */
export const ImageCustom = memo(
  function ImageCustom({ dataImage, saveThumnail, resizeMode = 'contain', style, children }: Props) {
    const [link, setLink] = useState(dataImage.thumnail)

    // biome-ignore lint/correctness/useExhaustiveDependencies: the copy is made once
    useEffect(() => {
      if (link) return
      let isMounted = true
      const { uri } = dataImage
      void _reSizeImage(uri).then((thumnail) => {
        if (!isMounted) return
        setLink(thumnail)
        saveThumnail?.({ uri, thumnail })
      })
      return () => {
        isMounted = false
      }
    }, [])

    return (
      <View style={style}>
        {link ? (
          <KImage source={{ uri: link }} resizeMode={resizeMode} style={StyleSheet.absoluteFill} />
        ) : null}
        {children}
      </View>
    )
  },
  (before, after) => before.children === after.children,
)

/** One group, as feature modules know it. */
export const ImgRiZu = { ImageCustom, ImagesViewer, constResizeMode }
