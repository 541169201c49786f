export { shouldHideChatbot } from './conditionals'
