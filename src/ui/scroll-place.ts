// A list finds its place again after one has looked at one of its rows.
import { preferences } from '../core/device'
import { painted } from './frame'

const area = () =>
  document.querySelector<HTMLIonContentElement>('#ion-view-container-root > ion-content')!.getScrollElement()

/** For everything that leads from a list to a detail. */
export const saveScrollPosition = async () => preferences.set('savedScroll', Math.round((await area()).scrollTop))

/** For a list that one comes back to; its rows stand there already. */
export async function restoreScrollPosition() {
  const top = await preferences.get('savedScroll')
  await preferences.remove('savedScroll')
  await painted() // the frame begins every screen at its top
  if (top) (await area()).scrollTop = top
}
