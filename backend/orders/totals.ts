import type { Order } from '../seed/orders'

export const totalOf = ({ lines }: Order): number =>
  lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0)

/** What a purchase of this price earns. */
export const pointsFor = (price: number): number => Math.floor(price / 100)
