import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { Card } from '../parts/Card'
import { useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import type { Screens } from './screens'
import { useJobs } from './useJobs'

/** How far a repair is. */
export function Job({ navigation, route }: StackScreenProps<Screens, 'Job'>) {
  const { WrapperContainerBase, ScrollPage, MyText, KImage, VideoThumbnail, date } = useGiven<'Guarantee'>()
  const loadJobs = useJobs()
  const { data, state, load } = useAnswer(() => loadJobs(route.params))

  return (
    <WrapperContainerBase
      {...state}
      isSuccess={data !== undefined}
      isEmpty={data?.length === 0}
      messageEmpty="Không tìm thấy lần bảo hành này"
      navigation={navigation}
      nameTitle="Chi tiết bảo hành"
      separate={false}
      onPressBack={navigation.goBack}
    >
      <ScrollPage onPull={load}>
        {data?.map((job) => (
          <Card key={job.jobCardId}>
            <MyText text={job.productName ?? ''} category="subtitle.1" style={texts.title} />
            <MyText text={job.jobCardStatus ?? ''} category="subtitle.2" style={texts.plain} />
            {job.createdDate ? (
              <MyText
                text={`Ngày nhận: ${date.convert_time_format(job.createdDate, 'DD/MM/YYYY')}`}
                category="body.2"
                style={texts.quiet}
              />
            ) : null}
            <MyText text={job.description ?? ''} category="body.2" style={texts.plain} />
            <View style={styles.pictures}>
              {job.listImage?.map((uri) => (
                <View key={uri} style={styles.photo}>
                  {uri.includes('.mp4') ? (
                    <VideoThumbnail uri={uri} />
                  ) : (
                    <KImage source={{ uri }} style={styles.photo} />
                  )}
                </View>
              ))}
            </View>
          </Card>
        ))}
      </ScrollPage>
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { width: 72, height: 72, borderRadius: 8, overflow: 'hidden' },
})
