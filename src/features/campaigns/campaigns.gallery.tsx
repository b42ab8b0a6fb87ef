import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { NormalRankingCard } from './parts/RankingCards'
import { DetailVictoryCard, LoserCard, VictoryCard } from './parts/ResultCards'
import { BenefitReward, VictoryBenefitReward } from './parts/Tickets'
import type { CampaignRankingEntry } from './state/records'

const UPDATED = new Date(2026, 11, 21, 21, 40).getTime()
const entry = { rankNumber: 1, userInfo: 'Lê Thu Hà', earnedValue: 12_960, updateDate: UPDATED }
const gift = { benefitName: 'Phiếu mua hàng 500.000₫', expiredDate: UPDATED }

const examples: GalleryExample[] = [
  {
    name: 'VictoryCard, LoserCard, DetailVictoryCard',
    Example: () => (
      <View style={{ gap: 8 }}>
        <VictoryCard userRankingInfo={{ rankNumber: 7, earnedValue: 9350 }} />
        <LoserCard userRankingInfo={{ rankNumber: 120, earnedValue: 350 }} />
        <DetailVictoryCard total={3} />
      </View>
    ),
  },
  {
    name: 'VictoryBenefitReward, BenefitReward',
    Example: () => (
      <View style={{ gap: 8 }}>
        <VictoryBenefitReward {...gift} />
        <BenefitReward {...gift} isReceivedItem />
        <BenefitReward {...gift} quantity={1200} remainingAmount={8} />
      </View>
    ),
  },
  {
    name: 'NormalRankingCard',
    Example: () => (
      <>
        <NormalRankingCard entry={entry as CampaignRankingEntry} isInTopRank />
        <NormalRankingCard
          entry={{ ...entry, rankNumber: 12, updateDate: 0 } as CampaignRankingEntry}
          isInTopRank={false}
        />
      </>
    ),
  },
]

export default examples
