import type { TextKey } from '../../core/texts'
import type { ConnectionLists } from './api'

const rights = {
  granted: [
    'prehľad aktív pod správou',
    'prehľad jednotlivých podúčtov (bez možnosti založenia nového účtu) a transakcií na jednotlivých účtoch',
    'možnosť vložiť peňažné prostriedky na ľubovoľne zvolený účet',
    'prehľad poskytovaných zliav a poplatkov na jednotlivých účtoch',
  ],
  received: [
    'prehľad aktív pod správou',
    'prehľad jednotlivých podúčtov a transakcií',
    'možnosť vložiť peňažné prostriedky',
    'prehľad poskytovaných zliav a poplatkov',
  ],
} satisfies Record<keyof ConnectionLists, TextKey[]>
const insurance = {
  granted: 'prehľad poistenia a možnosť zaplatiť poistné, ak ho mám zriadené',
  received: 'prehľad poistenia a možnosť zaplatiť poistné',
} satisfies Record<keyof ConnectionLists, TextKey>

/** What the guest can see and do. The texts are different for the host and the guest. */
export const scopeOf = (side: keyof ConnectionLists, hasInsurance = false): TextKey[] =>
  hasInsurance ? [...rights[side], insurance[side]] : rights[side]
