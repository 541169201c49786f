/** A linked bank account or a cash wallet. */
export interface PfmProduct {
  product_type: 'cash' | (string & {})
  currency: string
}
