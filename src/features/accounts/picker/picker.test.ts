// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import AAccountsDropdown from './AAccountsDropdown.vue'

const insurance = { number: '1', type: 'insurance', name: 'Poistenie' } as const
const pension = { number: '2', type: 'pension', name: 'Dôchodok' } as const
const children = { number: '3', type: 'children', name: 'Deti' } as const
const all = [insurance, pension, children]

test.each([
  ['the first account that is offered is chosen', { accounts: all }, 'Dôchodok', '2', ['Deti']],
  [
    'an insurance, where it is asked for',
    { accounts: all, displayInsurance: true },
    'Poistenie',
    '1',
    ['Dôchodok', 'Deti'],
  ],
  ['a bound number stays', { accounts: all, modelValue: '3' }, 'Deti', undefined, ['Dôchodok']],
  [
    'nothing is chosen',
    { accounts: all, enableDefaultValue: false },
    'Vyberte si účet',
    undefined,
    ['Dôchodok', 'Deti'],
  ],
  ['one account leaves nothing to choose', { accounts: [pension] }, 'Dôchodok', '2', []],
])('%s', async (_, props, shown, chosen, offered) => {
  const picker = mount(AAccountsDropdown, { props })
  const header = picker.get('button')
  expect([header.text(), picker.emitted('update:modelValue')?.[0]?.[0]]).toEqual([
    expect.stringContaining(shown),
    chosen,
  ])
  await header.trigger('click')
  expect(picker.findAll('li b').map((name) => name.text())).toEqual(offered)
  if (!offered[0]) return
  await picker.get('li button').trigger('click')
  expect(picker.emitted('update:modelValue')?.at(-1)).toEqual([all.find(({ name }) => name === offered[0])!.number])
  expect(picker.emitted('expandedInvite')).toEqual([[true], [false]])
})
