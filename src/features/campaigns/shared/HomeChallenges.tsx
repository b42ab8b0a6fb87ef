import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { navigate } from '@/features/navigation'
import type { RequestSlot } from '@/features/request/requestSlot'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { ignoreCampaignNormal } from '../campaignHelpers'
import type { CampaignParticipant } from '../state/records'
import { CampaignCard } from './CampaignCard'

const MOST = 100

type HomeChallengesProps = {
  challengeCampaignData?: RequestSlot<CampaignParticipant[] | null | undefined>
  /** Leaves out the campaigns in `listCampaignIgnore`: the page already shows them further up. */
  ignoreTop?: boolean
  listCampaignIgnore?: readonly { campaignId: number }[] | null
  containerStyle?: StyleProp<ViewStyle>
}

const open = ({ campaignId, partner }: CampaignParticipant) =>
  navigate('ChallengeCampaignDetail', { campaignId, partner })

/** The customer's campaigns below each other. While they load, and when that fails, the page just does without them. */
export const HomeChallenges = memo(function HomeChallenges(props: HomeChallengesProps) {
  const { challengeCampaignData: slot, ignoreTop, listCampaignIgnore, containerStyle } = props
  const { gender } = useCustomer()
  if (!slot?.data || slot.fetching || slot.error) return null
  const campaigns = ignoreTop ? ignoreCampaignNormal(listCampaignIgnore, slot.data) : slot.data
  return (
    <View style={containerStyle}>
      {campaigns?.slice(0, MOST).map((campaign) => (
        <View key={campaign.campaignId} style={styles.card}>
          <CampaignCard campaign={campaign} gender={gender} onPressCampaign={open} />
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({ card: { marginTop: 12, marginHorizontal: SCREEN_MARGIN } })
