import { expect, test } from 'vitest'
import { BackHistory } from './hardware-back'

/** Presses until the app is left; each press goes where it leads. */
function walkBack(visited: string[]) {
  const past = new BackHistory()
  visited.forEach((path) => past.record(path))
  const places: string[] = []
  for (let path = past.press(); path; path = past.press()) {
    places.push(path)
    past.record(path)
  }
  return places
}

test.each([
  [['/a'], []],
  [['/a', '/b'], ['/a']],
  [['/a', '/b', '/c'], ['/b']],
  [['/a', '/b', '/fullscreen/pin?navTo=/c', '/c'], ['/b']],
])('after %j one press goes back and the next one leaves the app', (visited, places) => {
  expect(walkBack(visited)).toEqual(places)
})

test('a step forward between two presses counts anew', () => {
  const past = new BackHistory()
  ;['/a', '/b', '/c'].forEach((path) => past.record(path))
  past.record(past.press()!)
  past.record('/d')
  expect(past.press()).toBe('/b')
})
