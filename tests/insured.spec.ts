import { button, expect, isAt, open, page, phoneState, sandbox, see, test } from './app'

const opened = async () => (await phoneState()).opened

test.describe('paying the premium', () => {
  test('goes over to the banking app with all that it must know', async () => {
    await open('zuzana', '/life-insurance/payment?isPayingNow=true')
    await page.evaluate(() => phone.set({ bankingApps: true }))
    await see('SK48 9999 0000 0090 0000 0011')
    await see('3,23 €')
    await button('Zaslať platbu').click()
    const link = '?V=1&IBAN=SK4899990000009000000011&AM=3.23&CC=EUR&PI=%2FVS2100401005%2FSS%2FKS&MSG=Kelvo%20-%20'
    await expect.poll(opened).toMatchObject([{ how: 'system', url: expect.stringContaining(link) }])
    await isAt('/life-insurance/payment?isPayingNow=true')
  })

  test('without a banking app ends on the overview', async () => {
    await open('zuzana', '/life-insurance/payment')
    await expect(page.getByLabel('7 / 7')).toBeVisible()
    await page.evaluate(() => phone.set({ bankingApps: false }))
    await button('Zaslať platbu').click()
    await isAt('/life-insurance/overview')
    await expect.poll(opened).toHaveLength(1)
  })

  test('is not begun without the details, and says why', async () => {
    const body = { error: 'Platobné údaje pripravujeme.' }
    await sandbox('POST faults', { path: '/api/v1/auth/insurance/payment', status: 500, body })
    await open('zuzana', '/life-insurance/payment?isPayingNow=true')
    await see(body.error)
    await expect(page.getByText(body.error)).toBeHidden({ timeout: 15_000 })
    await button('Zaslať platbu').click()
    await see(body.error)
    expect(await opened()).toEqual([])
    await sandbox('DELETE faults')
    await button('Znova načítať').click()
    await see('3,23 €')
  })
})
