export interface PfmCategory {
  catId: number
  catKey: string
  /** Of the client's own categories; else empty. */
  catName: string
  parentCatId: number
  parentCat: { catId: number; catKey: string }
}
