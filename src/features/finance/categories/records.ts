/** A group: its id is a multiple of ten, its key also the name of its picture. */
export interface CategoryGroup {
  catId: number
  catKey: string
}

/** A category that knows its group, or a group by itself. */
export interface ChosenCategory extends CategoryGroup {
  parentCat?: CategoryGroup
}

/** What a payment carries. Groups are in no list by themselves. */
export interface PfmCategory extends ChosenCategory {
  /** Of the client's own categories; else empty. */
  catName: string
  parentCatId: number
  parentCat: CategoryGroup
}

/** "Matching payments belong there." The client may make a hundred of them. */
export interface CategoryRule {
  id: number
  /** What a payment's name is compared with. */
  name: string
  /** The name may hold more than that. */
  contains: boolean
  /** Absent: its category has gone. */
  cat?: { id: number; name: string; parent_cat_id: number; /** Added by the search. */ parent_cat_key?: string }
}

/** Unsaved changes of a rule. */
export interface RuleDraft {
  name?: string
  contains?: boolean
  apply_past?: boolean
  cat?: ChosenCategory
}
