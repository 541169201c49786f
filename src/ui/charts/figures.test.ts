// @vitest-environment jsdom
import { expect, it, vi } from 'vitest'
import { amountTick, namedPoints, nearestPoint, tooltipPlace } from './figures'

it.each([
  [[3000], ['3k €']],
  [
    [0, 640],
    ['0 €', '640 €'],
  ],
  [
    [-500, 0, 500],
    ['-500 €', '0 €', '500 €'],
  ],
  [
    [0, 2500, 5000, 7500, 10000, 12500],
    ['0 €', '', '', '7.5k €', '', '12.5k €'],
  ],
  [
    [0, 5e5, 1e6, 1.5e6, 2e6, 2.5e6, 3e6],
    ['0 €', '', '', '1.5M €', '', '', '3M €'],
  ],
])('the axis with the values %j shows %j', (ticks, texts) => {
  expect(ticks.map((value, i) => amountTick(value, i, ticks.length, 'EUR'))).toEqual(texts)
})

it.each([
  [28, 50, [0, 9, 18, 27]],
  [3000, 50, [0, 1000, 1999, 2999]],
  [31, 55, [0, 15, 30]], // four would fit, but almost touch
  [31, 70, [0, 15, 30]],
  [4, 70, [0, 3]], // no point is near enough to the middle
  [31, 130, [0, 30]],
  [31, 150, [30]],
  [2, 50, [0, 1]],
  [1, 50, [0]],
])('with %i points and labels that are %i wide, the axis labels the points %j', (count, label, named) => {
  expect(namedPoints(count, 280, label)).toEqual(named)
})

it.each([
  [0, 0], // left of the lines
  [50, 0],
  [154, 1],
  [156, 2],
  [340, 3],
  [900, 3],
])('a touch at %i shows the point %i', (x, point) => {
  expect(nearestPoint(x, { left: 60, width: 189 }, 4)).toBe(point)
  expect(nearestPoint(x, { left: 60, width: 189 }, 1)).toBe(0)
})

it.each([
  ['row', 10, { left: '37px', right: '37px' }],
  ['nw', 10, { left: '57px', right: '57px' }],
  ['column', 10, { left: 'auto', right: '45px' }],
  ['column', 300, { left: '45px', right: 'auto' }],
] as const)('the tooltip with the look "%s" is at the right place for a touch at %i', (look, x, place) => {
  vi.spyOn(document.body, 'getBoundingClientRect').mockReturnValue(new DOMRect(400, 0, 390, 844))
  expect(tooltipPlace(look, new DOMRect(445, 300, 300, 256), x)).toMatchObject(place)
})
