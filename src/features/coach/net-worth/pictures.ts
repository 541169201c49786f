import bank from '@phosphor-icons/core/fill/bank-fill.svg?raw'
import car from '@phosphor-icons/core/fill/car-fill.svg?raw'
import creditCard from '@phosphor-icons/core/fill/credit-card-fill.svg?raw'
import dots from '@phosphor-icons/core/fill/dots-three-circle-fill.svg?raw'
import handCoins from '@phosphor-icons/core/fill/hand-coins-fill.svg?raw'
import house from '@phosphor-icons/core/fill/house-line-fill.svg?raw'
import lightbulb from '@phosphor-icons/core/fill/lightbulb-fill.svg?raw'
import piggyBank from '@phosphor-icons/core/fill/piggy-bank-fill.svg?raw'
import shoppingBag from '@phosphor-icons/core/fill/shopping-bag-fill.svg?raw'
import umbrella from '@phosphor-icons/core/fill/umbrella-fill.svg?raw'
import vault from '@phosphor-icons/core/fill/vault-fill.svg?raw'
import sign from '../../../ui/art/sign-shapes.svg?raw'

const pictures = {
  bank,
  car,
  'credit-card': creditCard,
  deposit: vault,
  kelvo: sign,
  'hand-percent': handCoins,
  'house-active': house,
  opportunity: lightbulb,
  other: dots,
  retirement: umbrella,
  savings: piggyBank,
  shoping: shoppingBag,
}
export type IconName = keyof typeof pictures

export const getIconNW = (name: IconName) => pictures[name]
