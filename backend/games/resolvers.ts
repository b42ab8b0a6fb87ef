import { randomInt } from 'node:crypto'
import { care } from '../answers'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { seedTurns, segments } from '../seed/games'
import type { Customer } from '../world'

const turnsOf = memory((customer: Customer) => seedTurns(customer))
/** The segment that was drawn for a turn: asking again changes nothing. */
const drawsOf = memory((_: Customer) => new Map<number, (typeof segments)[number]>())

const openTurns = (customer: Customer) => turnsOf(customer).filter(({ result }) => result === null)

function draw(customer: Customer, turnId: number) {
  const draws = drawsOf(customer)
  const segment = draws.get(turnId) ?? segments[randomInt(segments.length)]
  draws.set(turnId, segment)
  return {
    ...segment,
    discountValue: Number(segment.discountValue),
    discountType: Number(segment.discountType),
    isDefault: false,
  }
}

type Result = { inputRequest: { data: { randomDiscApplyID: number; result: string } } }

const SUCCESS = '0'
const ALREADY_APPLIED = '103'
const NOT_MATCHING = '106'

/** Writes the won segment to the order; only the one that was drawn counts. */
function apply(customer: Customer, { inputRequest: { data } }: Result): string {
  const turn = turnsOf(customer).find(({ randomDiscApplyID }) => randomDiscApplyID === data.randomDiscApplyID)
  const drawn = drawsOf(customer).get(data.randomDiscApplyID)
  if (!turn || drawn?.discountOptionID !== data.result) return NOT_MATCHING
  if (turn.result !== null) return ALREADY_APPLIED
  turn.result = drawn.discountOptionID
  turn.discountValue = drawn.discountValue
  turn.discountType = drawn.discountType
  return SUCCESS
}

export const games: Feature = {
  customers: {
    getSearchRandom: (_: unknown, { customer }) => care({ listSearchRotationResponse: openTurns(customer) }),
    getDetailByRandomDiscApplyID: ({ randomDiscApplyID }: { randomDiscApplyID: number }, { customer }) =>
      care({
        discountOptionBORotationResponse: openTurns(customer).find(
          (turn) => turn.randomDiscApplyID === randomDiscApplyID,
        ),
      }),
    getRandom: ({ saleOrderDetailID }: { saleOrderDetailID: string }, { customer }) => {
      const turn = openTurns(customer).find((entry) => entry.saleOrderDetailID === saleOrderDetailID)
      return turn
        ? care({ randomResponse: draw(customer, turn.randomDiscApplyID) })
        : care({ isError: true, message: 'Lượt quay không còn hiệu lực.' })
    },
    /** The code alone says how it went. */
    updateSaleOrderRotation: (args: Result, { customer }) => care({ messageDetail: apply(customer, args) }),
  },
}
