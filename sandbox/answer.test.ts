// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest'
import { servers } from './server.ts'
import { newWorld } from './testing.ts'

/**
 * Tests change the world behind `call`, so each test gets a new one. Helpers may be defined
 * outside a test because they read this variable when they run, not when they are created.
 */
let call: ReturnType<typeof newWorld>
beforeEach(() => {
  call = newWorld()
})
/**
 * Returns only the body, so a refused request shows up as missing data. Use `call` where the
 * status matters.
 */
const get = (path: string, as: string) => call(`GET ${path}`, { as }).body

describe('the amounts of all people', () => {
  // value, deposits, profit, rate and cash of each account, then of all accounts in euros
  const held: Record<string, [string, number, number, number, number][]> = {
    zuzana: [
      ['8778.50 EUR', 7850, 928.5, 11.83, 135.94],
      ['382.43 EUR', 400, -17.57, -4.39, 120.16],
      ['600.00 EUR', 600, 0, 0, 600],
      ['2324.84 USD', 2200, 124.84, 5.67, 0.08],
      ['0.00 EUR', 0, 0, 0, 0],
      ['11874.42 EUR', 10850, 1024.42, 9.44, 0],
    ],
    lucia: [
      ['0.00 EUR', 0, 0, 0, 0],
      ['0.00 EUR', 0, 0, 0, 0],
    ],
    tomasz: [
      ['25088.33 PLN', 23000, 2088.33, 9.08, 500.15],
      ['15597.02 PLN', 15000, 597.02, 3.98, 0.15],
      ['8909.43 PLN', 8550, 359.43, 4.2, 1350.15],
      ['11669.37 EUR', 10952.93, 716.44, 6.54, 0],
    ],
    ivana: [
      ['4652.96 EUR', 4300, 352.96, 8.21, 300.15],
      ['1070.62 EUR', 1040, 30.62, 2.94, 240.02],
      ['5723.58 EUR', 5340, 383.58, 7.18, 0],
    ],
    karel: [
      ['3269.54 EUR', 3000, 269.54, 8.98, 100.14],
      ['1614.62 EUR', 1600, 14.62, 0.91, 0.09],
      ['4884.16 EUR', 4600, 284.16, 6.18, 0],
    ],
    marek: [
      ['2553.24 EUR', 2400, 153.24, 6.39, 200.2],
      ['925.64 EUR', 900, 25.64, 2.85, 0.16],
      ['3478.88 EUR', 3300, 178.88, 5.42, 0],
    ],
    reka: [['0.00 EUR', 0, 0, 0, 0]],
    emily: [
      ['9058.56 EUR', 8000, 1058.56, 13.23, 0.15],
      ['4106.14 EUR', 4000, 106.14, 2.65, 0.16],
      ['13164.70 EUR', 12000, 1164.7, 9.71, 0],
    ],
    radu: [
      ['1543.39 EUR', 1500, 43.39, 2.89, 0.13],
      ['2539.42 EUR', 2400, 139.42, 5.81, 0.2],
      ['30835.53 EUR', 29760, 1075.53, 3.61, 60.07],
      ['75.00 EUR', 75, 0, 0, 75],
      ['1029.71 EUR', 1000, 29.71, 2.97, 0.05],
      ['36023.05 EUR', 34735, 1288.05, 3.71, 0],
    ],
  }
  // discounts, balance, incomes, expenses, spent money and limit of all budgets, net worth
  const money: Record<string, [number, number, number, number, number, number, number]> = {
    zuzana: [6500, 16904.76, 2150, -1081.29, 800.34, 965, 144066.58],
    lucia: [0, 0, 0, 0, 0, 0, 0],
    tomasz: [1000, 14250.8, 9200, -2639.85, 284.35, 900, 545445.58],
    ivana: [0, 85, 50, -3.2, 0, 0, 5808.58],
    karel: [0, 60400, 42000, -15680.5, 0, 0, 182504],
    marek: [1000, 0, 0, 0, 0, 0, 3478.88],
    reka: [0, 0, 0, 0, 0, 0, 0],
    emily: [0, 0, 0, 0, 0, 0, 13164.7],
    radu: [3000, 0, 0, 0, 0, 0, 36023.05],
  }
  // Reads a number back from formatted text: spaces, points and currency signs are dropped and the
  // decimal comma becomes a point, so '1 024,42 €' gives 1024.42.
  const parsed = (text = '') => Number(text.replace(/[^\d,-]/g, '').replace(',', '.'))

  // The days include the end of a month and a leap day. The clock is set before the reset, so the
  // world starts again on the tested day, and the amounts must not depend on which day that is.
  it.each(['2026-01-05', '2026-03-31', '2028-02-29', '2027-12-01'])('are the same on %s', (day) => {
    call('PUT /_sandbox/clock', { body: { now: `${day}T10:00:00+01:00` } })
    call('POST /_sandbox/reset')
    for (const [person, rows] of Object.entries(held)) {
      const { accounts = [], summary } = get('/investment/api/v1/auth/dashboard', person).data
      const details = accounts.map(
        ({ number }: { number: string }) => get(`/investment/api/v1/auth/accounts/${number}`, person).data,
      )
      // Builds the same five cells as a row of `held`. The currency is joined to the value, so a
      // right amount in a wrong currency fails too. An account without a profit rate counts as 0.
      const found = details.map((detail: any) => [
        `${detail.amount.toFixed(2)} ${detail.value_currency_code}`,
        detail.value_deposit,
        parsed(detail.formatted.profit_amount),
        detail.profit_rate ?? 0,
        detail.value_fin,
      ])
      const { amount, profitAmount } = summary.formatted
      // The total has no cash figure. The fixed 0 only fills the fifth cell, which is why the last
      // row of each person in `held` ends with 0.
      const together = [
        `${parsed(amount).toFixed(2)} EUR`,
        summary.valueDeposit,
        parsed(profitAmount),
        summary.profitRate,
        0,
      ]
      // The name is on both sides so that a failure shows whose figures differ. A person without
      // accounts, such as Réka, is compared by the total alone.
      expect([person, ...found, together]).toEqual([person, ...rows])
    }
    for (const [person, figures] of Object.entries(money)) {
      const statements = get('/finance/api/v1/financialstatements', person)
      const { totalSpend, totalValue } = get('/finance/api/v1/pfm/budgets', person).result
      expect([
        person,
        get('/investment/api/v1/auth/discounts/total', person).total_sale_amount ?? 0,
        statements.totalBalance,
        statements.totalIncomes,
        statements.totalExpenses,
        totalSpend,
        totalValue,
        get('/finance/api/v1/networth/dashboard', person).equity,
      ]).toEqual([person, ...figures])
    }
  })
})

// This test sends requests to the servers themselves, because the cookie that selects a world is
// read there. It does not use the world that `beforeEach` creates.
it('a token is valid only in its own world', async () => {
  // The cookie is added after the headers of the caller, so a request keeps its token but goes to
  // the named world.
  const ask = (world: string, path: string, options?: RequestInit) =>
    servers.request(path, { ...options, headers: { ...options?.headers, cookie: `world=${world}` } })
  await ask('here', '/_sandbox/people/zuzana', { method: 'PATCH', body: '{"profile":{"firstname":"Zora"}}' })
  const { token } = await (await ask('here', '/_sandbox/people/zuzana/token', { method: 'POST' })).json()
  const headers = { authorization: `Bearer ${token}` }
  const client = '/investment/api/v1/auth/client?locale=sk'
  expect((await (await ask('here', client, { headers })).json()).data.firstname).toBe('Zora')
  // Both worlds know Zuzana, yet the token from one is refused in the other. The next line shows
  // that the new first name did not reach the other world either.
  expect((await ask('there', client, { headers })).status).toBe(401)
  expect((await (await ask('there', '/_sandbox/people/zuzana')).json()).profile.firstname).toBe('Zuzana')
})

describe('session', () => {
  it('starts with password and SMS code', () => {
    const login = (password: string) =>
      call('POST /investment/api/v1/auth/login', { body: { login: 'zuzana@example.test', password } })
    expect(login('Investujem2').status).toBe(401)
    // The password alone gives a token that opens only half a session. The same token gets 401 for
    // the client's data until the SMS code is accepted, and 200 afterwards.
    const { token } = login('Investujem1').body.response
    const status = (address: string, body?: unknown) => call(`${address}`, { token, body }).status
    const verify = 'POST /investment/api/v1/auth/2fa/verify'
    expect(status(verify, { code: '1234' })).toBe(422) // no code was sent yet
    expect(status('POST /investment/api/v1/auth/2fa/send')).toBe(200)
    // A wrong code does not use up the one that was sent: the right code still works two lines
    // below. Only a successful check uses it up.
    expect(status(verify, { code: '4321' })).toBe(422)
    expect(status('GET /investment/api/v1/auth/client')).toBe(401)
    expect(status(verify, { code: '1234' })).toBe(200)
    expect(status('GET /investment/api/v1/auth/client')).toBe(200)
    expect(status(verify, { code: '1234' })).toBe(422) // already used
  })

  // The steps of the clock add up: after 3599 seconds the token still works, after 3600 it does
  // not. Renewal must accept the expired token, since the app notices the end of a session only by
  // a 401. It works once for each token, and the finance server accepts the new one too.
  it('expires after an hour, and is renewed with a new token', () => {
    const { token } = call('POST /_sandbox/people/zuzana/token').body
    const client = (token: string) => call('GET /finance/api/v1/profile/consents', { token }).status
    const refresh = () => call('POST /investment/api/v1/auth/refresh', { token })
    call('PUT /_sandbox/clock', { body: { advance_seconds: 3599 } })
    expect(client(token)).toBe(200)
    call('PUT /_sandbox/clock', { body: { advance_seconds: 1 } })
    expect(client(token)).toBe(401)
    expect(client(refresh().body.response.token)).toBe(200)
    expect(refresh().status).toBe(401) // the old one is no longer valid
  })
})

describe('the controls for tests', () => {
  const rename = (name: string) =>
    call('POST /investment/api/v1/auth/account/2100403001/rename', { as: 'lucia', body: { account: { name } } })
  const name = () => get('/investment/api/v1/auth/accounts/2100403001', 'lucia').data.name

  // The first fault lets one request pass and changes one, so only the second of the three renames
  // fails. Its path leaves out the service, because faults are compared with the rest of the
  // address. The 150 milliseconds of the first rename show the delay without a fault.
  it('a fault changes only the matching requests', () => {
    const body = { error: 'Skúste neskôr.' }
    const path = '/api/v1/auth/account/*/rename'
    call('POST /_sandbox/faults', { body: { method: 'POST', path, skip: 1, times: 1, delay: 2000, status: 500, body } })
    expect(rename('Prvý')).toMatchObject({ status: 200, delay: 150 })
    expect(rename('Druhý')).toEqual({ status: 500, delay: 2000, body })
    // The failed rename never reached the account, because a fault with a response of its own and
    // without `apply` replaces the real handling.
    expect(name()).toBe('Prvý')
    expect(rename('Tretí')).toMatchObject({ status: 200 })
    call('POST /_sandbox/faults', { body: { path: '/api/v1/auth/account/**', kind: 'drop', apply: true } })
    expect(rename('Štvrtý')).toMatchObject({ kind: 'drop' })
    expect(name()).toBe('Štvrtý')
  })

  // The same null has three results: a field of the profile disappears, a list becomes empty, and
  // the investment server reports the missing country as null. Fields that the change does not
  // name, such as the tax country, stay.
  it('null removes a value of a person, and empties a list', () => {
    const change = { profile: { country_iso: null, identity_code: null }, bank_accounts: null }
    const { profile, bank_accounts } = call('PATCH /_sandbox/people/zuzana', { body: change }).body
    expect([profile.country_iso, profile.identity_code, bank_accounts]).toEqual([undefined, undefined, []])
    expect(profile.tax_country_iso).toBe('SK')
    expect(get('/investment/api/v1/auth/client', 'zuzana').data.country_iso).toBeNull()
  })

  // Notes do not decide the status: the first two requests succeed in spite of their mistakes.
  // Notes are taken before the route answers, so the refused third request keeps its note as well.
  // `model` is missing from the first note because it has no fixed position. Requests to the
  // controls are not logged, so the list has four entries.
  it('an invalid request is noted, and gets a normal response', () => {
    const device = { appId: 'a', token: 'p', model: 'm' }
    call('POST /investment/api/v1/auth/devices/register', { as: 'lucia', body: device })
    call('POST /investment/api/v1/auth/invalidate', { as: 'lucia', body: { all: true } })
    call('PUT /investment/api/v1/auth/verifications/x/confirm', { as: 'lucia', body: {} })
    call('GET /finance/api/v1/auth/client')
    expect(call('GET /_sandbox/requests').body.map(({ status, notes }: any) => [status, ...notes])).toEqual([
      [200, 'fields out of order: appId, token'],
      [200, 'unknown fields: all'],
      [404, 'no body expected'],
      [404, 'the investment server answers this'],
    ])
  })

  // The same address gets 503 with `per_page=15` but 200 with `per_page=1`, because the app uses
  // the second form to find out if maintenance is over.
  it('during maintenance, only the investment server refuses requests', () => {
    call('PUT /_sandbox/maintenance', { body: { on: true } })
    expect(call('GET /investment/api/v1/blog/posts?per_page=15').status).toBe(503)
    expect(call('GET /investment/api/v1/blog/posts?per_page=1')).toMatchObject({ status: 200, body: { data: null } })
    expect(call('GET /finance/api/v1/profile/consents', { as: 'zuzana' }).status).toBe(200)
  })
})

describe('an onboarding', () => {
  // The request names only the step and the reason. The sandbox fills in the rest, such as the 21
  // years and the ratio of 8, so that a test can begin in the middle.
  it('can start at any step', () => {
    call('POST /_sandbox/people/tomasz/onboarding', { body: { step_finished: 'contract', investment_reason: 'pepp' } })
    expect(get('/investment/api/v1/onboarding/pending', 'tomasz').data).toMatchObject({
      step_finished: 'contract',
      primary: false,
      years_planned: 21,
      strategy_ratio: 8,
      analytic_questionnaire: { country_of_residence_iso: 'PL' },
    })
  })

  it('can be completed later if the client types the data by hand', () => {
    const as = 'matej'
    const profile = { firstname: 'Matej', surname: 'Krištof' }
    call('POST /investment/api/v1/onboarding/ob-matej-1/profile', { as, body: profile })
    // A function, because the status has to be read again after each step: typing the profile
    // leaves it at 'NN', and only the approval of the identity check turns it into 'WW'.
    const code = () => get('/investment/api/v1/auth/client', as).data.identity_verification_status_code
    expect(code()).toBe('NN')
    call('POST /_sandbox/identity/wr-matej', { body: { status: 'approved' } })
    expect(code()).toBe('WW')
  })

  it("gives the account a name in the client's language", () => {
    call('PATCH /_sandbox/people/reka', { body: { profile: { locale: 'hu' } } })
    call('POST /_sandbox/people/reka/onboarding', { body: { investment_reason: 'financial_reserve' } })
    expect(get('/investment/api/v1/onboarding/pending', 'reka').data.portfolio_name).toBe('Pénzügyi tartalék')
  })

  // Both the yield that the client expects and the horizon limit the stocks. With the same high
  // yield, 5 years allow 5 tenths and 11 years allow 10. With 3 years none are allowed, even if
  // the yield is not answered.
  it.each([
    [{ expected_annual_yield: 'medium', investment_horizon_investment: 15 }, 8],
    [{ expected_annual_yield: 'high', investment_horizon_investment: 5 }, 5],
    [{ expected_annual_yield: 'high', investment_horizon_investment: 11 }, 10],
    [{ investment_horizon_investment: 3 }, 0],
  ])('proposes for %j at most %s tenths of stocks', (answers, ratio) => {
    // No person is given here: an onboarding can begin before anybody signs in, and its hash
    // identifies it in the next request.
    const { id_hash } = call('POST /investment/api/v1/onboarding', { body: {} }).body.data
    const body = { currency_code: 'EUR', json: { investment_reason: 'longterm_investment', ...answers } }
    const { data } = call(`POST /investment/api/v1/onboarding/${id_hash}/analyse`, { body }).body
    expect([data.strategy_ratio, data.analytic_questionnaire.strategy_ratio_limit]).toEqual([ratio, ratio])
  })
})

describe('a change of questionnaire or plan', () => {
  const as = 'zuzana'
  const number = '2100401001'
  const address = `/investment/api/v1/auth/account/${number}`
  const plan = () => get(`${address}/counseling`, as)
  // Returns only the status: 422 if a code is missing, 200 if both are right. The id comes from
  // the response of `ask`, so a change has to be requested first.
  const confirm = (id: number, codes: object) =>
    call(`POST /investment/api/v1/auth/settings/verification/${id}/verify`, { as, body: codes }).status
  const ask = (what: string, body: object) => call(`POST ${address}/${what}`, { as, body })

  // A change passes through three states. Until both codes are confirmed, nothing is pending. Then
  // it waits for approval, and a second request gets 422. The approval writes the new values into
  // the plan and locks the ratio, which can be changed again seven days later.
  it('needs codes and an approval', () => {
    const { id } = ask('counseling', { strategy_ratio: 6, monthly_amount: 200, target_amount: 1000 }).body.data
    expect(confirm(id, { verification_code_sms: '1234' })).toBe(422)
    expect(plan().changeRequestPending).toBe(null)
    expect(confirm(id, { verification_code_sms: '1234', verification_code_email: '5678' })).toBe(200)
    expect(plan().changeRequestPending).not.toBe(null)
    expect(ask('counseling', { strategy_ratio: 6 }).status).toBe(422)
    call(`POST /_sandbox/people/${as}/approve`)
    expect(plan()).toMatchObject({
      account: { strategy_ratio: 6, monthly_amount: 200, target_amount: 1000 },
      changeRequestPending: null,
      has_strategy_ratio_change_available: false,
    })
    call('PUT /_sandbox/clock', { body: { advance_seconds: 7 * 24 * 3600 } })
    expect(plan().has_strategy_ratio_change_available).toBe(true)
  })

  // The new answers lower the limit to 3 tenths, which the current plan exceeds. So the server
  // returns no id to confirm, but asks for a new plan and keeps the answers as a change in
  // progress. That change is visible only with `with_changes=true`.
  it('needs a new plan if the answers allow fewer stocks', () => {
    const answers = { investment_reason: 'pension', expected_annual_yield: 'low' }
    const asked = ask('investment-profile', { json: answers, years_planned: 20 }).body.data
    expect(asked).toEqual({ counseling_required: true })
    expect(plan().changeRequestInProgress).toEqual({})
    expect(get(`${address}/counseling?with_changes=true`, as).changeRequestInProgress.changed).toEqual({
      years_planned: 20,
      analytic_questionnaire: { strategy_ratio_limit: 3, strategy_ratio_limit_without_horizont: 3 },
    })
    // The flag joins the waiting answers to the new ratio, so one pair of codes and one approval
    // cover both. Afterwards the answers and the 20 years are part of the investment profile.
    const both = { strategy_ratio: 3, with_investment_profile_and_strategy_changes: true }
    const { id } = ask('counseling', both).body.data
    confirm(id, { verification_code_sms: '1234', verification_code_email: '5678' })
    call(`POST /_sandbox/people/${as}/approve`)
    expect(get(`${address}/investment-profile`, as)).toMatchObject({ account: { years_planned: 20 }, json: answers })
  })
})

// A set drops repeated values. Marek starts with three confirmations and gets two more, so a hash
// that occurs twice would leave fewer than five.
it('every confirmation has a different hash', () => {
  const held = () => call('GET /_sandbox/people/marek').body.confirmations.map(([hash]: [string]) => hash)
  for (let i = 0; i < 2; i++) call('POST /_sandbox/people/marek/confirmations')
  expect(new Set(held()).size).toBe(5)
})

// Foreign accounts get 404 instead of a refusal that would reveal them. Renaming a shared account
// gets 404 too, since a guest may only look.
it('a guest sees only the accounts of the host', () => {
  const status = (path: string) => call(`GET /investment/api/v1/auth/${path}`, { as: 'ivana' }).status
  expect(status('accounts/2100401001')).toBe(200) // Zuzana shares this one
  expect(status('accounts/2100407001')).toBe(404) // Marek's request is still open
  expect(status('connections/503/host/dashboard')).toBe(404)
  const rename = call('POST /investment/api/v1/auth/account/2100401001/rename', {
    as: 'ivana',
    body: { account: { name: 'Môj' } },
  })
  expect(rename.status).toBe(404)
  // 503 is the number of the connection, not a status. Access follows the connection at once: it
  // begins when the guest accepts and ends when the host deletes it.
  call('PUT /investment/api/v1/auth/connections/503/accept', { as: 'ivana' })
  expect(status('accounts/2100407001')).toBe(200)
  call('DELETE /investment/api/v1/auth/connections/503', { as: 'marek' })
  expect(status('accounts/2100407001')).toBe(404)
})

// Invitations are found by email address when the list is read. Without one, the response has no
// `received` at all, hence undefined and not 0.
it('a person who registers later finds an earlier invitation', () => {
  const received = () => get('/investment/api/v1/auth/connections/pending', 'matej').received?.length
  expect(received()).toBeUndefined()
  call('PATCH /_sandbox/people/matej', { body: { profile: { email: 'petra@example.test' } } })
  expect(received()).toBe(1)
})

// The start sets the distance between points. From July 2023 to January 2026 there are 30 months,
// so 31 points. From 5 December there are 31 days, so 32 points. A year gives 53 weekly points up
// to 4 January, plus one for the current day. A start in the future gives none.
it.each([
  ['', 31, '2023-07-05'], // a point for each month since the first deposit
  ['?date[from]=2025-12-05', 32, '2025-12-05'],
  ['?date%5Bfrom%5D=2025-01-05', 54, '2025-01-05'], // for each week
  ['?date[from]=2030-01-01', 0, undefined],
])('the chart of all accounts%s has %i points', (query, count, first) => {
  call('PUT /_sandbox/clock', { body: { now: '2026-01-05T10:00:00+01:00' } })
  call('POST /_sandbox/reset')
  const points = Object.entries(get(`/investment/api/v1/auth/dashboard/graph-data${query}`, 'zuzana'))
  expect([points.length, points[0]?.[0].slice(0, 10)]).toEqual([count, first])
  // Whatever the distance, the chart ends today, with the same amount, deposits and rate as
  // Zuzana's total in `held`.
  if (count)
    expect(points.at(-1)).toEqual(['2026-01-05 00:00:00', { amount: 11874.42, deposit: 10850, profit: { pct: 9.44 } }])
})

describe('money', () => {
  const account = (number: string, as: string) => get(`/investment/api/v1/auth/accounts/${number}`, as).data
  const order = (body: object) => call('POST /investment/api/v1/auth/withdrawal', { as: 'zuzana', body })
  // The email code is right every time, so the SMS code alone decides if the withdrawal passes.
  const confirm = (sms: string) =>
    call('POST /investment/api/v1/auth/withdrawal/verify', {
      as: 'zuzana',
      body: { verification_code_email: '5678', verification_code_sms: sms, reason: '' },
    }).status
  const source = { account_number: '2100401001', account_currency_code: 'EUR', is_closing: false }

  // Karel sends 2500 crowns, which are 100 euros at 25 crowns each: value, deposits and cash all
  // grow by 100. For Lucia it is the first deposit, and it also sets the time of her activation.
  it('arrives on an account, also in crowns', () => {
    call('POST /_sandbox/people/karel/deposits', { body: { account: '2100406001', amount: 2500 } })
    expect(account('2100406001', 'karel')).toMatchObject({ amount: 3369.54, value_deposit: 3100, value_fin: 200.14 })
    call('POST /_sandbox/people/lucia/deposits', { body: { account: '2100403001', amount: 500 } })
    expect(get('/investment/api/v1/auth/client', 'lucia').data.ledra_user_activated_at).not.toBeNull()
    // and can go back to the bank account that it came from
    const [{ iban }] = get('/investment/api/v1/auth/client/bank-accounts', 'lucia')
    const back = { account_number: '2100403001', onetime_amount: 100, target_bank_account_iban: iban }
    expect(call('POST /investment/api/v1/auth/withdrawal', { as: 'lucia', body: back }).body).toEqual({
      hasNotarialVerificationRequiredByBankAccount: false,
      hasNotarialVerificationRequiredByClientUnderage: false,
    })
  })

  // The first budget contains the second and the third: 196.75 + 46.40 = 243.15. So a payment of
  // 9.50 in the third raises the first as well, to 252.65.
  it('counts in the budget of the category that a rule of the client sets', () => {
    const spent = () => get('/finance/api/v1/pfm/budgets', 'zuzana').result.budgets.map((budget: any) => budget.spent)
    expect(spent()).toEqual([243.15, 196.75, 46.4, 486.2, 58, 12.99])
    call('POST /_sandbox/people/zuzana/payments', { body: { account: 1101, name: 'BISTRO POD LIPOU', amount: -9.5 } })
    expect(spent()).toEqual([252.65, 196.75, 55.9, 486.2, 58, 12.99])
  })

  // The account holds 8778.50, so 9000 is refused at once. A wrong code leaves both the money and
  // the order as they were. After the right code, value and deposits fall by 500 although only
  // 135.94 was in cash. The order is then used up, so the same code gets 422.
  it('leaves the account after both codes; funds are sold if there is not enough cash', () => {
    expect(order({ ...source, onetime_amount: 9000 }).status).toBe(422)
    order({ ...source, onetime_amount: 500 })
    expect(confirm('0000')).toBe(422)
    expect(account('2100401001', 'zuzana').amount).toBe(8778.5)
    expect(confirm('1234')).toBe(200)
    expect(account('2100401001', 'zuzana')).toMatchObject({ amount: 8278.5, value_deposit: 7350 })
    expect(confirm('1234')).toBe(422)
  })

  // Closing moves the whole balance, converted into the currency of the target: 2324.84 dollars at
  // 1.1 are 2113.49 euros, and with the 600 already there that makes 2713.49.
  it('moves to another account, and all of it if the account closes', () => {
    order({
      ...source,
      account_number: '2100401004',
      is_closing: true,
      onetime_amount: '',
      target_account_number: '2100401003',
    })
    expect(confirm('1234')).toBe(200)
    expect(account('2100401004', 'zuzana')).toMatchObject({ amount: 0, profit_rate: 0, portfolio: {} })
    expect(account('2100401003', 'zuzana').amount).toBe(2713.49) // increased by 2324.84 dollars
  })

  // The response names the reason for the notary, and no order is left that codes could confirm,
  // hence the 422.
  it.each([
    [{ ...source, target_bank_account_iban: 'new' }, 'hasNotarialVerificationRequiredByBankAccount'],
    [{ ...source, account_number: '2100401002' }, 'hasNotarialVerificationRequiredByClientUnderage'],
  ])('a withdrawal needs a notary (%#)', (body, reason) => {
    expect(order({ ...body, onetime_amount: 100 }).body[reason]).toBe(true)
    expect(confirm('1234')).toBe(422)
  })
})
