export { Notifications } from './push'
export { useNotificationsStore } from './store'
export { saveTopics, syncAfterSignIn, syncAfterUnlock } from './sync'
