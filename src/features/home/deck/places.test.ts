import { expect, test } from 'vitest'
import { atRest, flight, isThrown, still, whileDragged } from './places'

const width = 320

test.each([
  [79, false],
  [80, true],
  [-79, false],
  [-80, true],
  [0, false],
])('a swipe of %i points at a width of 320 removes the card: %s', (x, thrown) => {
  expect(isThrown({ x, y: 40, half: 1 }, width)).toBe(thrown)
})

test('without a touch, each card is smaller than the one above, and the last one is invisible', () => {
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

test('moving a card by a quarter of the width turns it by five degrees, in the lower half to the other side', () => {
  expect(whileDragged(0, { x: 80, y: 30, half: 1 }, width).transform).toBe('translateX(80px) rotate(5deg)')
  expect(whileDragged(0, { x: 80, y: 30, half: -1 }, width).transform).toBe('translateX(80px) rotate(-5deg)')
  expect(whileDragged(3, { x: -80, y: 0, half: 1 }, width)).toMatchObject({ opacity: 0.5, transform: 'scale(0.875)' })
})

test.each([
  ['by a button, to the right', still, 'translate(160px, 0px) rotate(9.375deg)', 'all 800ms ease'],
  [
    'a swipe to the left and down',
    { x: -80, y: 20, half: 1 } as const,
    'translate(-240px, 60px) rotate(-14.0625deg)',
    'all 300ms ease',
  ],
])('%s', (_, drag, transform, transition) => {
  const style = flight(drag, width)
  expect(style.transform).toBe(transform)
  expect(style.transition).toContain(transition)
})
