import type { PointGroups, SaleOrderDetail } from '../state/records'
import { isCancelledOrder } from '../status'
import { InfoPaymentNew } from './InfoPaymentNew'
import { ItemDetailTotalNew } from './ItemDetailTotalNew'

type FooterDetailNewProps = {
  data: SaleOrderDetail
  points: PointGroups
  /** Opened from the history of points. */
  isCallCRM?: boolean
}

/** What a shop's order holds and costs. */
export const FooterDetailNew = ({ data, points, isCallCRM }: FooterDetailNewProps) => (
  <>
    {data.listSaleOrdersDetail?.map((line, index) => (
      <ItemDetailTotalNew key={line.saleOrderDetailId ?? index} data={line} />
    ))}
    <InfoPaymentNew
      key={data.saleorderId}
      data={data}
      points={points}
      isCancel={isCancelledOrder(data)}
      isCallCRM={isCallCRM}
    />
  </>
)
