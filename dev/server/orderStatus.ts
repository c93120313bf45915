/** `OrderStatus` of an order. */
export const STATUS = {
  check: 1,
  unpaid: 2,
  complete: 4,
  unused: 10,
  cancelled: 32,
  refunding: 64,
  refunded: 128,
  refused: 138,
}
