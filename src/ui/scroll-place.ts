// Restores the scroll position of a list when the user comes back from one of its rows.
import { preferences } from '../core/device'
import { painted } from './frame'

const area = () =>
  document.querySelector<HTMLIonContentElement>('#ion-view-container-root > ion-content')!.getScrollElement()

/** Call it before a row of the list opens another screen. */
export const saveScrollPosition = async () => preferences.set('savedScroll', Math.round((await area()).scrollTop))

/** Call it when the user comes back to the list and its rows are drawn. */
export async function restoreScrollPosition() {
  const top = await preferences.get('savedScroll')
  await preferences.remove('savedScroll')
  await painted() // the frame first scrolls every screen to its top
  if (top) (await area()).scrollTop = top
}
