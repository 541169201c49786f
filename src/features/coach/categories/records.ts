/** A group of categories. Its id is a multiple of ten. Its key is also the name of its picture. */
export interface CategoryGroup {
  catId: number
  catKey: string
}

/** A category with its group, or a group, which has no `parentCat`. */
export interface ChosenCategory extends CategoryGroup {
  parentCat?: CategoryGroup | null
}

/** A category that a payment can have. A group is never in these lists. */
export interface PfmCategory extends ChosenCategory {
  /** Empty for built-in categories. */
  catName: string
  parentCatId: number
  parentCat: CategoryGroup
}
