export { openReviewModal } from './review'
