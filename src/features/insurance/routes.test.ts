// @vitest-environment jsdom
import { expect, test } from 'vitest'
import routes from './routes'

test('a step has one component, because another one would replace the open screen and its typed text', async () => {
  const { component } = routes.find(({ name }) => name === 'InsurancePackage')!
  const [first, second] = await Promise.all([component(), component()])
  expect(second).toBe(first)
})
