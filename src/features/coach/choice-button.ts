import { t } from '../../core/texts'
import { fixedButtonsInit } from '../../ui/frame'

/** The button "Hotovo" below a list of options. It is disabled until the client chooses one. */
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
