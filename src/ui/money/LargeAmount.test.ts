// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import LargeAmount from './LargeAmount.vue'

test.each([
  ['24 816,40 €', '24 816', ',40 €'],
  ['-1 250 Kč', '-1 250', ' Kč'],
  ['1,25M Kč', '1,25M', ' Kč'],
  ['-2M €', '-2M', ' €'],
])('of "%s", "%s" is large', (text, large, small) => {
  const parts = mount(LargeAmount, { props: { text } }).findAll('[aria-hidden]')
  expect(parts.map((part) => part.element.textContent)).toEqual([large, small])
})
