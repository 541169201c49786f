import { nextTick, ref } from 'vue'
import { expect, test } from 'vitest'
import { hideWhile, untilVisible } from './visible'

const [isPinShown, isLocked] = [ref(false), ref(false)]
hideWhile(
  () => isPinShown.value,
  () => !isLocked.value,
)
function wait() {
  const shown: string[] = []
  void untilVisible().then(() => shown.push('a message'))
  return shown
}

test('a message waits for the unlock, also if the user leaves the PIN screen', async () => {
  isPinShown.value = isLocked.value = true
  const shown = wait()
  isPinShown.value = false
  await nextTick()
  expect(shown).toEqual([])
  isLocked.value = false
  await nextTick()
  await nextTick()
  expect(shown).toEqual(['a message'])
})

test('a message that waits behind the PIN is shown after it, also if the app was not locked', async () => {
  isPinShown.value = true
  await nextTick()
  const shown = wait()
  isPinShown.value = false
  await nextTick()
  await nextTick()
  expect(shown).toEqual(['a message'])
})
