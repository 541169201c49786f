import { t } from '../../core/texts'
import { fixedButtonsInit } from '../../ui/frame'

/** "Hotovo" below a list from which one thing is chosen. It waits for the choice. */
export const choiceButton = <Thing>(choice: () => Thing | undefined, choose: (thing: Thing) => unknown) =>
  fixedButtonsInit([
    {
      show: true,
      text: () => t('Hotovo'),
      filled: true,
      disabled: () => !choice(),
      action() {
        const chosen = choice()
        if (chosen) choose(chosen)
      },
    },
  ])
