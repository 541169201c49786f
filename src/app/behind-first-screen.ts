import { watch } from 'vue'
import type { Router } from 'vue-router'
import { queryClient } from '../core/query'
import { language } from '../core/texts'
import { ExponeaTracking } from '../core/tracking'
import { useAccountsStore } from '../features/accounts'
import { useBookmarksStore } from '../features/bookmarks'
import { useContentStore } from '../features/content'
import { useInsuranceStore } from '../features/insurance'
import { Notifications, useNotificationsStore } from '../features/notifications'
import { useOnboardingStore } from '../features/onboarding'
import { usePodcastsStore } from '../features/podcasts'
import { openReviewModal } from '../features/review'
import { PoolPendingRequest } from '../session/poll'
import { clientQuery, useUserStore } from '../session/user'
import noPhoto from '../ui/art/no-photo.svg?inline'
import { loadChat, loadLogCollector } from './outside-scripts'
import { syncTranslations } from './server-texts'
import { followStatusBar } from './status-bar'

/** What a client's screens need from the servers; until it has come they show what the phone remembers. */
export function loadSession() {
  if (!useUserStore().isAuthed) return
  void queryClient.prefetchQuery(clientQuery)
  void useAccountsStore()
    .ready()
    .catch(() => undefined) // the home screen says so
}

/** Without the client's record there is no name, and no currency beside amounts: every screen asks until it is there. */
function followClient(router: Router) {
  router.afterEach(() => {
    const { isAuthed, authedViaPinOrBio, clientInfo } = useUserStore()
    if (isAuthed && authedViaPinOrBio && !clientInfo.email) void queryClient.prefetchQuery(clientQuery)
  })
}

/** For a photo that can't be had stands a drawn scene, unless it has words of its own, as a QR code. */
function replaceLostPhotos() {
  const replace = ({ target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt && target.src.startsWith('http')) target.src = noPhoto
  }
  addEventListener('error', replace, true)
}

/** The second half of the start: what the first screen can do without, servers before all. Its code comes behind, too. */
export async function goOn(router: Router) {
  const user = useUserStore()
  replaceLostPhotos()
  loadSession()
  followClient(router)
  void syncTranslations(router)
  useInsuranceStore().init()
  useOnboardingStore().init()
  void useNotificationsStore().init()
  void useBookmarksStore().init()
  const { initContent } = useContentStore()
  if (router.currentRoute.value.name !== 'Content') void initContent() // else it is on its way
  watch(language, initContent)
  loadLogCollector()
  setTimeout(() => PoolPendingRequest.setPoolInterval(), 3000)
  followStatusBar(router)
  await ExponeaTracking.init(() => user.getExponeaCookie())
  void usePodcastsStore().submitPodcastStateAfterAppResume()
  loadChat()
  await Notifications.init(router)
  void openReviewModal()
}
