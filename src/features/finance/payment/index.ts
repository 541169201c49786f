export { withEdits } from './edits'
