import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HistoryCallProps } from '@/features/calls/screens/HistoryScreen'
import type { CallRecord } from '@/features/database/records'
import { ground, ink } from '@/foundation/theme/roles'
import { Card } from '../parts/Card'
import { MainButton } from '../parts/MainButton'
import { texts } from '../parts/texts'
import { asMoment } from './times'

const DIRECTIONS: Record<string, string> = { INCOMING_CALL: 'Cuộc gọi đến', OUTGOING_CALL: 'Cuộc gọi đi' }

/** The newest first; nothing until the phone's storage has answered. */
function useCalls({ active }: HistoryCallProps['database']): CallRecord[] | undefined {
  const [calls, setCalls] = useState<CallRecord[]>()
  useEffect(() => {
    const newest = ({ startTime: one }: CallRecord, { startTime: other }: CallRecord) => other - one
    const watching = active
      .observe(({ histories }) => [...histories.values()].sort(newest))
      .subscribe(setCalls)
    return () => watching.unsubscribe()
  }, [active])
  return calls
}

/** The calls with the call centre. A tap on one calls again. */
export default function HistoryCall(props: HistoryCallProps) {
  const { WrapperContainerBase, ListPage, MyText, Picture, TechHelpCallButton, navigation, name } = props
  const { openHotlineList, onPressReCall, database } = props
  const calls = useCalls(database)

  const callAgain = ({ receiverUsername, phoneReceiver, imageReceiver }: CallRecord) =>
    onPressReCall({ name: receiverUsername, phone: phoneReceiver, thumbnail: imageReceiver })

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={name}
      separate={false}
      onPressBack={navigation.goBack}
      headerRightComponentCustom={() => <TechHelpCallButton openHotlineList={openHotlineList} />}
      bottom={<MainButton title="Gọi tổng đài miễn phí" onPress={openHotlineList} />}
    >
      <ListPage
        data={calls}
        isLoading={!calls}
        isSuccess={!!calls}
        isEmpty={calls?.length === 0}
        messageEmpty="Chưa có cuộc gọi nào"
        hideButtonRetry
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <Card onPress={() => callAgain(item)}>
            <View style={styles.row}>
              <View style={styles.picture}>
                {item.imageReceiver ? (
                  <Picture source={item.imageReceiver} size={28} resizeMode="contain" />
                ) : (
                  <Picture name="ic_hotline" size={24} color={ink.quiet} />
                )}
              </View>
              <View style={styles.texts}>
                <MyText text={item.receiverUsername} category="subtitle.1" style={texts.title} />
                <MyText
                  text={`${DIRECTIONS[item.audioCallStatus]} · ${asMoment(item.startTime)}`}
                  category="caption"
                  style={texts.quiet}
                />
              </View>
              <Picture name="ic_phone" size={24} color={ink.action} />
            </View>
          </Card>
        )}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: ground.sunken,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: 4 },
})
