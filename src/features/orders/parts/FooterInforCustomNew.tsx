import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ListMediaOnline } from '@/components/media/ListMediaOnline'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import type { CareProduct, PointGroups, SaleOrderDetail } from '../state/records'
import { isCancelledVisit } from '../status'
import { InfoPaymentNew } from './InfoPaymentNew'
import { ItemDetailService } from './ItemDetailService'

type FooterInforCustomNewProps = {
  data: SaleOrderDetail
  points: PointGroups
  onCancleOrder: () => void
}

const isPromotion = ({ applyProductNo }: CareProduct) => !!applyProductNo

/** Some promotions are listed once for every service that brings them. */
const promotionsIn = (items: readonly CareProduct[]) =>
  items.filter(
    (item, index) =>
      isPromotion(item) &&
      items.findIndex((other) => isPromotion(other) && other.productID === item.productID) === index,
  )

const Group = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <Card>
    <MyText text={title} category="caption" style={styles.title} />
    {children}
  </Card>
)

/** The pictures that were taken for the visit. */
function ListOrderMedia({ listMedia }: { listMedia: SaleOrderDetail['listAttachmentFile'] }) {
  const pictures = (listMedia ?? []).flatMap(({ urlImage }) =>
    urlImage?.includes('https://') ? { image: urlImage } : [],
  )
  return pictures.length > 0 ? <ListMediaOnline listMedia={pictures} itemsPerRow={6} /> : null
}

/** What a visit of the home service holds and costs. */
export function FooterInforCustomNew({ data, points, onCancleOrder }: FooterInforCustomNewProps) {
  const items = data.listHistoryOrderDetail?.[0]?.listCareProductDetail ?? []
  const promotions = promotionsIn(items)
  const supplies = data.listShipmentOrderMTResponses ?? []
  const isCancel = isCancelledVisit(data)
  return (
    <>
      {items
        .filter((item) => !isPromotion(item))
        .map(({ productID, productName, productQuantity, salePrice }) => (
          <Card key={productID}>
            <ItemDetailService name={productName} quantity={productQuantity} unitPrice={salePrice} />
          </Card>
        ))}
      {promotions.length > 0 ? (
        <Group title="Danh sách khuyến mãi kèm theo">
          {promotions.map(({ productID, productName }) => (
            <ItemDetailService key={productID} name={productName} isPromotion />
          ))}
        </Group>
      ) : null}
      {supplies.length > 0 ? (
        <Group title="Danh sách vật tư kèm theo">
          {supplies.map(({ productID, productName, usageQuantity, salePriceWithVAT }) => (
            <ItemDetailService
              key={productID}
              name={productName}
              quantity={usageQuantity}
              unitPrice={salePriceWithVAT}
            />
          ))}
        </Group>
      ) : null}
      <InfoPaymentNew key={data.saleorderId} data={data} points={points} isTMS isCancel={isCancel} />
      <ListOrderMedia listMedia={data.listAttachmentFile} />
      {data.isShowCancelDelivery === true && !isCancel && data.saleOrderKey ? (
        <TouchableDebounce onPress={onCancleOrder} style={styles.cancel}>
          <MyText text="HUỶ ĐƠN HÀNG" category="button" style={styles.cancelText} />
        </TouchableDebounce>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  title: { color: ink.quiet },
  cancel: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.large,
    borderColor: Colors.SEMANTIC_RED,
  },
  cancelText: { color: readable(Colors.SEMANTIC_RED) },
})
