// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import AAccountsDropdown from './AAccountsDropdown.vue'

const insurance = { number: '1', type: 'insurance', name: 'Poistenie' } as const
const pension = { number: '2', type: 'pension', name: 'Dôchodok' } as const
const children = { number: '3', type: 'children', name: 'Deti' } as const
const all = [insurance, pension, children]

test.each([
  ['by default the first account is chosen', { accounts: all }, 'Dôchodok', '2', ['Deti']],
  [
    'an insurance is included if the form needs it',
    { accounts: all, displayInsurance: true },
    'Poistenie',
    '1',
    ['Dôchodok', 'Deti'],
  ],
  [
    'an account that is already chosen does not change',
    { accounts: all, modelValue: '3' },
    'Deti',
    undefined,
    ['Dôchodok'],
  ],
  [
    'no account is chosen by default',
    { accounts: all, enableDefaultValue: false },
    'Vyberte si účet',
    undefined,
    ['Dôchodok', 'Deti'],
  ],
  ['with one account the list is empty', { accounts: [pension] }, 'Dôchodok', '2', []],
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
