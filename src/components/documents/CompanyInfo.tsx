import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { openUrl } from '@/foundation/utils/links'
import { articleAddress, type Company, owner, partners } from './companies'

const ARTICLE = "Chương trình tích điểm dành cho khách hàng qua ứng dụng 'Zelvano'"

function Page({ children }: { children: ReactNode }) {
  const { top, bottom } = useInsets()
  return (
    <ScrollView
      contentContainerStyle={[styles.page, { paddingTop: top || 12, paddingBottom: bottom + SCREEN_MARGIN }]}
    >
      {children}
    </ScrollView>
  )
}

function Partner({ name, registration, address, articles }: Company) {
  return (
    <View>
      <MyText text="Tên doanh nghiệp: " category="caption" style={styles.dense}>
        <MyText text={name} category="caption.bold" style={styles.dense} />
      </MyText>
      <MyText text={`Giấy CNĐKDN số: ${registration}`} category="caption" style={styles.dense} />
      <MyText text={`Địa chỉ trụ sở chính: ${address}`} category="caption" style={styles.dense} />
      {articles.length > 0 ? (
        <MyText text="Tỷ lệ tích điểm:" category="caption" style={styles.dense} />
      ) : null}
      {articles.map(({ label, domain }) => (
        <MyText key={domain} text={label} category="caption" style={styles.dense}>
          <MyText
            text={`[${ARTICLE} (${domain}).]`}
            category="caption"
            style={[styles.dense, styles.link]}
            accessibilityRole="link"
            onPress={() => openUrl(articleAddress(domain))}
          />
        </MyText>
      ))}
    </View>
  )
}

export const PartnerInfo = () => (
  <Page>
    {partners.map((partner) => (
      <Partner key={partner.name} {...partner} />
    ))}
  </Page>
)

const OwnerLine = ({ text, value }: { text: string; value?: string }) => (
  <MyText text={text} category="caption" style={styles.wide}>
    {value ? <MyText text={value} category="caption.bold" style={styles.wide} /> : null}
  </MyText>
)

export const OwnerInfo = () => (
  <Page>
    <View>
      <OwnerLine text="Thông tin chủ sở hữu Ứng Dụng Zelvano:" />
      <OwnerLine text="Tên Công Ty: " value={owner.name} />
      <OwnerLine text={`Số GCNĐKDN: ${owner.registration}`} />
      <OwnerLine text={`Địa chỉ trụ sở chính: ${owner.address}`} />
      <OwnerLine text={`Số hotline: ${owner.hotline}`} />
    </View>
  </Page>
)

const styles = StyleSheet.create({
  page: { gap: 18, paddingHorizontal: SCREEN_MARGIN },
  dense: { color: Colors.BLACK, lineHeight: 18 },
  wide: { color: Colors.BLACK, lineHeight: 22 },
  link: { color: Colors.NAVY_BLUE },
})
