import { expect, test } from 'vitest'
import { atRest, flight, isThrown, still, whileDragged } from './places'

const width = 320

test.each([
  [79, false],
  [80, true],
  [-79, false],
  [-80, true],
  [0, false],
])('a finger that moved by %i on 320 throws the card away: %s', (x, thrown) => {
  expect(isThrown({ x, y: 40, half: 1 }, width)).toBe(thrown)
})

test('at rest each card is smaller than the one above, and the last one is invisible', () => {
  const places = [0, 1, 2, 3].map((place) => {
    const { transform = '', marginTop, opacity = 1 } = atRest(place)
    return [transform, marginTop, opacity]
  })
  expect(places).toEqual([
    ['', '16px', 1],
    ['scale(0.95)', '8px', 1],
    ['scale(0.9)', '0px', 1],
    ['scale(0.85)', '0px', 0],
  ])
})

test('a quarter of the width tilts the card by five degrees, the other way from below', () => {
  expect(whileDragged(0, { x: 80, y: 30, half: 1 }, width).transform).toBe('translateX(80px) rotate(5deg)')
  expect(whileDragged(0, { x: 80, y: 30, half: -1 }, width).transform).toBe('translateX(80px) rotate(-5deg)')
  expect(whileDragged(3, { x: -80, y: 0, half: 1 }, width)).toMatchObject({ opacity: 0.5, transform: 'scale(0.875)' })
})

test.each([
  ['untouched, to the right', still, 'translate(160px, 0px) rotate(9.375deg)', 'all 800ms ease'],
  [
    'thrown left and down',
    { x: -80, y: 20, half: 1 } as const,
    'translate(-240px, 60px) rotate(-14.0625deg)',
    'all 300ms ease',
  ],
])('%s', (_, drag, transform, transition) => {
  const style = flight(drag, width)
  expect(style.transform).toBe(transform)
  expect(style.transition).toContain(transition)
})
