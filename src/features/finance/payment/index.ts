export { categoryEdits, withEdits } from './edits'
