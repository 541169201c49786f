import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { useLoadState } from './load-state'

function open() {
  const answers: ((value: string) => void)[] = []
  const shown: string[] = []
  const screen = effectScope()
  const { state, load } = screen.run(() =>
    useLoadState(async (isHere) => {
      const value = await new Promise<string>((resolve) => answers.push(resolve))
      if (isHere()) shown.push(value)
    }),
  )!
  return { answers, shown, screen, state, load }
}

test('a response to an older load is ignored, in whatever order the responses arrive', async () => {
  const { answers, shown, state, load } = open()
  const newer = load()
  answers[1]!('newer')
  await newer
  answers[0]!('older')
  await Promise.resolve()
  expect([shown, state.value]).toEqual([['newer'], 'there'])
})

test('a response that arrives after the client has left the screen is ignored', async () => {
  const { answers, shown, screen } = open()
  screen.stop()
  answers[0]!('late')
  await Promise.resolve()
  expect(shown).toEqual([])
})
