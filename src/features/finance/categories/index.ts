export type * from './records'
export { categoryMapper, CategoryMapperHelper, type CategoryRow } from './mapper'
export { getIconUrl } from './pictures'
export { useCategoriesStore } from './store'
