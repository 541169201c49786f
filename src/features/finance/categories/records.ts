/** A group of categories. Its id is a multiple of ten. Its key is also the name of its picture. */
export interface CategoryGroup {
  catId: number
  catKey: string
}

/** A category with its group, or a group without `parentCat`. */
export interface ChosenCategory extends CategoryGroup {
  parentCat?: CategoryGroup
}

/** A category that a payment can have. A group is never in these lists. */
export interface PfmCategory extends ChosenCategory {
  /** Empty for built-in categories. */
  catName: string
  parentCatId: number
  parentCat: CategoryGroup
}

/** Puts payments with a matching name into a category. Each client can have up to 100 rules. */
export interface CategoryRule {
  id: number
  /** The text to find in the name of a payment. */
  name: string
  /** True: the name must contain the text. False: it must be the same. */
  contains: boolean
  /** Absent if the category was deleted. */
  cat?: { id: number; name: string; parent_cat_id: number; /** Only in search results. */ parent_cat_key?: string }
}

/** Unsaved changes of a rule. */
export interface RuleDraft {
  name?: string
  contains?: boolean
  apply_past?: boolean
  cat?: ChosenCategory
}
