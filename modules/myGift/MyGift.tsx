import { Image } from '@krv-kits/components'
import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Card } from '../parts/Card'
import { Given, screenOptions, useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import { DetailGift } from './DetailGift'
import { GiftCard } from './GiftCard'
import { LIST, loadGifts } from './gifts'
import { Surprises, useSurprises } from './Surprises'

type Screens = { MyGift: undefined; DetailGift: { id: string | number }; HistorySEC: undefined }

type LinkProps = { icon: string; text: string; onPress: () => void }

/** A way on, below the gifts. */
const Link = ({ icon, text, onPress }: LinkProps) => {
  const { MyText } = useGiven<'GiftScreen'>()
  return (
    <Card onPress={onPress} style={styles.link}>
      <Image source={icon} style={styles.icon} />
      <MyText text={text} category="regular.sub.headline" style={[texts.title, styles.linkText]} />
      <Image source="ic_right" style={styles.arrow} />
    </Card>
  )
}

/** What the customer can use now. */
function Wallet({ navigation }: StackScreenProps<Screens, 'MyGift'>) {
  const objects = useGiven<'GiftScreen'>()
  const { NewBaseWrapperContainer, ScrollPage, MyText, name, navigation: host } = objects
  const { data, state, load } = useAnswer(() => loadGifts(objects, LIST.usable))
  const surprises = useSurprises()
  const loadAll = async () => {
    const [ended] = await Promise.all([load(), surprises.load()])
    return ended
  }
  return (
    <NewBaseWrapperContainer {...state} navigation={host} nameTitle={name} onPressBack={host.goBack}>
      <ScrollPage onPull={loadAll}>
        <Surprises data={surprises.data} load={surprises.load} onTaken={load} />
        {data?.map((gift) => (
          <GiftCard
            key={gift.giftWalletID}
            gift={gift}
            onPress={() => navigation.navigate('DetailGift', { id: gift.giftWalletID })}
          />
        ))}
        {data?.length === 0 ? (
          <View style={styles.empty}>
            <Image source="ic_empty" style={styles.scene} />
            <MyText
              text="Chưa có quà nào. Mua sắm để nhận quà nhé!"
              category="subtitle.1"
              style={texts.title}
            />
          </View>
        ) : null}
        <Link
          icon="ic_christmas_gift"
          text="Vòng quay Giáng sinh"
          onPress={() => host.navigate('GameModule')}
        />
        <Link
          icon="ic_clock"
          text="Quà đã dùng và hết hạn"
          onPress={() => navigation.navigate('HistorySEC')}
        />
      </ScrollPage>
    </NewBaseWrapperContainer>
  )
}

function HistorySEC({ navigation }: StackScreenProps<Screens, 'HistorySEC'>) {
  const objects = useGiven<'GiftScreen'>()
  const { NewBaseWrapperContainer, ScrollPage } = objects
  const { data, state, load } = useAnswer(() => loadGifts(objects, LIST.over))
  return (
    <NewBaseWrapperContainer
      {...state}
      isSuccess={data !== undefined}
      isEmpty={data?.length === 0}
      messageEmpty="Chưa có quà nào đã dùng hoặc hết hạn"
      navigation={navigation}
      nameTitle="Quà đã dùng và hết hạn"
      onPressBack={navigation.goBack}
    >
      <ScrollPage onPull={load}>
        {data?.map((gift) => (
          <GiftCard key={gift.giftWalletID} gift={gift} />
        ))}
      </ScrollPage>
    </NewBaseWrapperContainer>
  )
}

/** The gift wallet. Notifications and links open single gifts in it by the names of these screens. */
export default function MyGift(props: ModuleProps<'GiftScreen'>) {
  const { Stack } = props
  return (
    <Given value={props}>
      <Stack.Navigator screenOptions={screenOptions}>
        <Stack.Screen name="MyGift" component={Wallet as never} />
        <Stack.Screen name="DetailGift" component={DetailGift as never} />
        <Stack.Screen name="HistorySEC" component={HistorySEC as never} />
      </Stack.Navigator>
    </Given>
  )
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 12, paddingVertical: 24 },
  scene: { width: 124, height: 124 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  linkText: { flex: 1 },
  arrow: { width: 16, height: 16 },
})
