// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import ANumberInputModal from './ANumberInputModal.vue'

/** "<" deletes, "=" is "Hotovo". */
async function type(keys: string, props: object = {}) {
  const keypad = mount(ANumberInputModal, { props })
  for (const key of keys) {
    const wanted = key === '<' ? '' : key === '=' ? 'Hotovo' : key
    await keypad
      .findAll('button')
      .find((button) => button.text() === wanted)!
      .trigger('click')
  }
  return { shown: keypad.get('output').text(), reported: keypad.emitted('modalClosed')?.flat() }
}

it.each([
  ['0', '0', '0'],
  ['0', '5', '5'],
  ['0', ',', '0,'],
  ['', ',,257', '0,25'],
  ['12.5', '', '12,5'],
  ['1', '<<', ''],
])('starting with "%s", the keys "%s" show "%s"', async (toCalculator, keys, shown) =>
  expect((await type(keys, { toCalculator })).shown).toBe(shown),
)

it.each([
  ['5,=', {}, 5],
  ['=', { toCalculator: '12.5', isNegative: true }, -12.5],
  ['=', { toCalculator: '12.5', isNegative: true, index: 2 }, { value: -12.5, index: 2 }],
])('"%s" with %o reports %o', async (keys, props, data) =>
  expect((await type(keys, props)).reported).toEqual([{ event: 'done', data }]),
)

it('does not report an empty amount', async () => expect((await type('5<=')).reported).toBeUndefined())
