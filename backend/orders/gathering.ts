import { setTimeout } from 'node:timers'
import { care, done } from '../answers'
import { notify } from '../notifications/inbox'
import { stageAnswer } from '../staged'
import type { Customer, World } from '../world'

const TIME = 3000

/** Lists that the chains' own systems still hand over, and the notifications that end the wait. */
const LISTS: [field: string, kind: string, isHistory: (0 | 1)[]][] = [
  ['getSaleOrders', 'INIT_DATA_SO', [0, 1]],
  ['getProductWarranty', 'INIT_DATA_WAR', [0]],
  ['getListHistoryByCustomer', '', []],
]

/** The next answer of each list says that it is still being gathered; moments later the customer hears that it is there. */
export function gatherLists(world: World, customer: Customer): void {
  const syncing = { isSyncingData: true }
  for (const [field, typeNotifyVudiver, lists] of LISTS) {
    stageAnswer(world, customer.phone, field, () => {
      const tell = () => {
        for (const isHistory of lists)
          notify(world, customer, 'Dữ liệu đã sẵn sàng', 'Nhấn để xem danh sách của bạn.', {
            typeNotifyVudiver,
            isHistory,
          })
      }
      setTimeout(tell, TIME).unref()
      return { ...done, ...care(syncing), ...syncing, listSaleOrders: [], listProductWarranty: [] }
    })
  }
}
