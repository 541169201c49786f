import { back, button, expect, isAt, open, page, phoneState, sandbox, see, test } from './app'

/** Zuzana opens a further account, for her pension. */
async function begin(residence: string, payout: string, address: string) {
  const more = { investment_reason: 'pepp', strategy_ratio: 10, residence, payout }
  await sandbox('POST people/zuzana/onboarding', { step_finished: 'verification', ...more })
  await open('zuzana', address)
}
const fail = (path: string, more = {}) => sandbox('POST faults', { path, status: 500, times: 1, ...more })

for (const [residence, payout, ...texts] of [
  ['SK', 'onetime', 'O aký produkt ide?', 'Vy ste si zvolili: Jednorazové vyrovnanie', 'Slovenský podúčet'],
] as const)
  test(`a saver in ${residence} reads what their law asks for`, async () => {
    await begin(residence, payout, '/onboarding/pepp-kid?registeredUser=true')
    for (const text of texts) await see(text)
    await expect(page.locator('[aria-current=true]').first()).toHaveText('3')
  })

test('the document is kept as a PDF and leads to the contract', async () => {
  await begin('SK', 'monthly', '/onboarding/pepp-kid?registeredUser=true')
  await fail('/api/v1/onboarding/*/docs/pepp-kid/base64')
  const download = button('Stiahnite si PEPP KID do PDF')
  await download.click()
  await see('Došlo k chybe. Skúste neskôr.')
  expect((await phoneState()).openedFiles).toEqual([])
  await download.click()
  await expect.poll(async () => (await phoneState()).openedFiles).toHaveLength(1)

  await fail('/api/v1/onboarding/*/pepp-kid')
  await button('Rozumiem a pokračovať').click()
  await see('Došlo k chybe. Skúste neskôr.')
  await button('Rozumiem a pokračovať').click()
  await isAt('/onboarding/contract?peppAge=44&registeredUser=true')
  await back()
  await isAt('/onboarding/pepp-kid?registeredUser=true')
  await see('O aký produkt ide?')
  await back()
  await isAt('/onboarding/validation?registeredUser=true')
})

test('without a projection the document can be read, and asked for its figures again', async () => {
  await fail('/api/v1/onboarding/*/pepp/projection')
  await begin('SK', 'monthly', '/onboarding/pepp-kid')
  await see('O aký produkt ide?')
  await expect(page.locator('[aria-current=true]')).toHaveCount(0)
  await button('Znova načítať').click()
  await see('0.95')
  await expect(button('Znova načítať')).toBeHidden()
})
