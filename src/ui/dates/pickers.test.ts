// @vitest-environment jsdom
import { modalController } from '@ionic/vue'
import { mount, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { dayjs } from '../../core/dates'
import ACalendarModal from './ACalendarModal.vue'
import AChooseMonthAndYearModal from './AChooseMonthAndYearModal.vue'
import ADatePickerModal from './ADatePickerModal.vue'
import APickDateCalendar from './APickDateCalendar.vue'
import QvfDatePickerV2 from './QvfDatePickerV2.vue'

const home = process.env.TZ
beforeEach(() => {
  process.env.TZ = 'Europe/Bratislava'
  vi.useFakeTimers({ now: new Date(2026, 2, 31, 23, 59, 59), toFake: ['Date'] })
  vi.spyOn(modalController, 'dismiss').mockResolvedValue(true)
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true
  }
})
afterEach(() => {
  process.env.TZ = home
  vi.useRealTimers()
})

/** Taps the controls of these names, one after the other. */
async function tap(page: VueWrapper, ...names: string[]) {
  for (const name of names) {
    const isNamed = (element: Element) => [element.textContent.trim(), element.ariaLabel].includes(name)
    await page
      .findAll('button, ion-button')
      .findLast((control) => isNamed(control.element))!
      .trigger('click')
  }
}
const [before, after] = ['Predchádzajúce obdobie', 'Nasledujúce obdobie']
const format = (date: unknown) => dayjs(date as Date).format('D.M.YYYY H:mm')
const last = (page: VueWrapper, event: string) => page.emitted(event)!.at(-1)![0]

describe('month calendar', () => {
  const days = (page: VueWrapper) => page.findAll('.days button').length
  const title = (page: VueWrapper) =>
    page
      .findAll('.now button')
      .map((part) => part.text())
      .join(' ')
  const chosen = (page: VueWrapper) => page.find('[aria-pressed=true]').exists()

  it.each([
    ['31.12.2024', [after], 'Január 2025', 31],
    ['31.01.2025', [before], 'December 2024', 31],
    ['31.01.2028', [after], 'Február 2028', 29],
    ['31.03.2026', ['Marec', 'Feb'], 'Február 2026', 28],
    ['31.03.2026', ['2026', before, '2010', 'Jún'], 'Jún 2010', 30],
  ])('%s, then %j: %s', async (modelValue, taps, shown, count) => {
    const page = mount(APickDateCalendar, { props: { modelValue } })
    expect(chosen(page)).toBe(true)
    await tap(page, ...taps)
    expect([title(page), days(page), chosen(page)]).toEqual([shown, count, false])
    expect(page.emitted()).not.toHaveProperty('update:modelValue')
  })

  it.each(['Europe/Bratislava', 'America/Los_Angeles'])('returns midnight of the day in %s', async (zone) => {
    process.env.TZ = zone
    const page = mount(APickDateCalendar, { props: { modelValue: '01.03.2026' } })
    await tap(page, '29')
    expect(format(last(page, 'update:modelValue'))).toBe('29.3.2026 0:00')
  })
})

describe('month and year chooser', () => {
  const open = (type: 'month' | 'year') => mount(AChooseMonthAndYearModal, { props: { type, month: 3, year: 2026 } })

  it("keeps today's day, or takes the last day of a shorter month", async () => {
    const page = open('month')
    await tap(page, after, 'Apríl')
    expect([last(page, 'showModal'), format(last(page, 'shownDate'))]).toEqual([false, '30.4.2027 0:00'])
  })

  it('changes by twelve years at a time', async () => {
    const page = open('year')
    const years = () => page.find('.now').text()
    expect(years()).toBe('2015 - 2026')
    await tap(page, after)
    expect(years()).toBe('2027 - 2038')
    await tap(page, before, before)
    expect(years()).toBe('2003 - 2014')
  })
})

describe('period', () => {
  const open = (props = {}) => mount(ACalendarModal, { props: { start: '2026-03-30', end: '2026-03-31', ...props } })
  const period = (page: VueWrapper) => {
    const { start, end } = (last(page, 'modalClosed') as { modalData: { start: Date; end: Date } }).modalData
    return [format(start), format(end)]
  }

  it('sets the start with the first tap and the end with the second, even if the end is earlier', async () => {
    const page = open()
    await tap(page, '20', '10', 'Použiť')
    expect(period(page)).toEqual(['20.3.2026 0:00', '10.3.2026 0:00'])
  })

  it.each([
    ['today', {}, '31.3.2026 0:00'],
    ['tomorrow', { limitByMaxDate: false }, '1.4.2026 0:00'],
  ])('ends %s at the latest', async (_, props, end) => {
    const page = open({ ...props, selectedInputValue: 'end' })
    await tap(page, after, '1', 'Použiť')
    expect(period(page)[1]).toBe(end)
  })
})

it.each([
  ['the day of a time in UTC', { selectedDate: '2000-05-14T22:30:00.000Z' }, '2000-05-15'],
  ['today', {}, '2026-03-31'],
  ['the latest day', { selectedDate: '2026-04-01', maxDate: '2026-03-31T21:00:00Z' }, '2026-03-31'],
  ['the earliest day', { selectedDate: '1899-12-31', minDate: '1900-01-01' }, '1900-01-01'],
])('the wheels start with %s', async (_, props, data) => {
  const page = mount(ADatePickerModal, { props, global: { stubs: { IonDatetime: true } } })
  await tap(page, 'Použiť')
  expect(last(page, 'modalClosed')).toEqual({ event: 'done', data })
  expect(modalController.dismiss).toHaveBeenCalledWith(data)
})

describe('date field', () => {
  it.each([
    ['2026-03-29', '29.3.2026 0:00'],
    ['2026-03-28T23:30:00Z', '29.3.2026 0:00'],
    [null, '31.3.2026 0:00'],
  ])('returns %s as a local midnight', (modelValue, date) => {
    const page = mount(QvfDatePickerV2, { props: { modelValue } })
    expect(format(last(page, 'update:modelValue'))).toBe(date)
  })

  it('does not change a value that is no date', () => {
    expect(mount(QvfDatePickerV2, { props: { modelValue: 'soon' } }).emitted()).toEqual({})
  })

  it('opens a calendar, unless it is read-only', async () => {
    const page = mount(QvfDatePickerV2, { props: { modelValue: '2026-03-29', readonly: true } })
    await tap(page, '29.03.2026')
    expect(page.find('dialog').exists()).toBe(false)
    await page.setProps({ readonly: false })
    await tap(page, '29.03.2026', '30', 'Hotovo')
    expect(format(last(page, 'update:modelValue'))).toBe('30.3.2026 0:00')
    expect(page.emitted('openCalendar')).toEqual([[true], [false]])
  })
})
