import { createAnimation, modalController } from '@ionic/vue'

function slide(sheet: HTMLElement, time: string) {
  const part = (name: string) => sheet.shadowRoot!.querySelector(name)!
  const backdrop = createAnimation().addElement(part('ion-backdrop')).fromTo('opacity', '0.01', '0.8')
  const wrapper = createAnimation()
    .addElement(part('.modal-wrapper'))
    .beforeStyles({ opacity: 1 })
    .fromTo('transform', 'translateY(100%)', 'translateY(0)')
  // With reduced motion, the duration is almost 0.
  const duration = Number(getComputedStyle(document.documentElement).getPropertyValue(time)) || 1
  return createAnimation().easing('cubic-bezier(0.32, 0.72, 0, 1)').duration(duration).addAnimation([backdrop, wrapper])
}
export const sheetMotion = {
  enterAnimation: (sheet: HTMLElement) => slide(sheet, '--m-sheet-in'),
  leaveAnimation: (sheet: HTMLElement) => slide(sheet, '--m-sheet-out').direction('reverse'),
}

type Sheet = Parameters<typeof modalController.create>[0]['component']

/** Opens a sheet that belongs to no screen. Its component must begin with `SheetPanel`. In a screen, use `AModal`. */
export async function openSheet(component: Sheet, componentProps?: object, backdropDismiss = true) {
  const sheet = await modalController.create({
    component,
    componentProps,
    backdropDismiss,
    cssClass: 'sheet',
    ...sheetMotion,
  })
  await sheet.present()
}

/** Closes the open sheet from inside. A second tap does nothing. */
export const closeSheet = (data?: unknown, role?: string) => modalController.dismiss(data, role).catch(() => false)
export const isSheetOpen = async () => Boolean(await modalController.getTop())
