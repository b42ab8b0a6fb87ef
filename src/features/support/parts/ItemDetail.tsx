import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/media/Avatar'
import { KImage } from '@/components/media/KImage'
import { ListMediaOnline } from '@/components/media/ListMediaOnline'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { ground, ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import type { TicketDetail, TicketPartner, TicketTopic } from '../state/tickets'
import { filedUnder, textOf } from '../ticketRules'
import { TicketStatus, TicketTime } from './ItemSugg'

type ItemDetailProps = {
  data: TicketDetail & { avatar: string }
  /** The topics or partners that tickets are filed under. */
  groups: readonly (TicketTopic | TicketPartner)[]
}

/** The ticket itself. */
export function ItemDetail({ data, groups }: ItemDetailProps) {
  const { listURLFeedBack: media, thumnailBranch } = data
  return (
    <Card>
      <View style={styles.head}>
        <Avatar rounded size={24} source={{ uri: data.avatar }} />
        <TicketStatus {...data} />
      </View>
      <MyText text={textOf(data)} category="regular.sub.headline" style={styles.text} />
      {media?.length ? (
        <ListMediaOnline listMedia={media} margin={2 * SCREEN_MARGIN} containerStyle={styles.media} />
      ) : null}
      <View style={styles.foot}>
        <View style={styles.topic}>
          {thumnailBranch ? (
            <KImage
              source={{ uri: thumnailBranch }}
              resizeMode="contain"
              containerStyle={styles.brand}
              style={styles.brand}
            />
          ) : null}
          <MyText text={filedUnder(data, groups)} category="caption" style={styles.name} />
        </View>
        <TicketTime createDate={data.createDate} />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
  },
  text: { color: ink.strong, lineHeight: 22 },
  // The tiles have margins of their own.
  media: { marginVertical: -12 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  topic: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  brand: { width: 16, height: 16 },
  name: { flexShrink: 1, color: ink.plain, lineHeight: 18 },
})
