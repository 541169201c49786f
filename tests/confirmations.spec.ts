import {
  button,
  expect,
  field,
  heading,
  isAt,
  open,
  page,
  phoneState,
  sandbox,
  see,
  startLocked,
  test,
  tick,
  typePin,
} from './app'

const decisions = (requests: { method: string; path: string }[]) =>
  requests.flatMap(({ method, path }) => (method === 'PUT' ? [path.split('/verifications/')[1]] : []))

test('a push with a confirmation opens it, and the decision reaches the server', async () => {
  await open('marek')
  await expect.poll(async () => (await phoneState()).topics.length).toBe(8)

  await page.evaluate(() => phone.background())
  const { hash } = await sandbox('POST people/marek/confirmations')
  const delivered = async () => (await phoneState()).delivered[0]?.id
  await expect.poll(delivered).toBeTruthy()
  await page.evaluate((id) => phone.tap(id!), await delivered())
  await button('Prijať').click()
  await see('Požiadavka úspešne autorizovaná')
  await isAt('/authed/accounts')
  expect(decisions(await sandbox('GET requests'))).toEqual([`${hash}/confirm`])
  expect(JSON.stringify((await phoneState()).events)).not.toContain(hash) // who knows it could confirm
})

test('if the response to a decision is lost, the app shows success only if the server has the decision', async () => {
  await open('marek', '/authed/fullscreen/confirmation?hash=confirm-marek-1')
  const lost = { method: 'PUT', path: '/api/v1/auth/verifications/**', times: 1, status: 504 }
  await sandbox('POST faults', lost)
  await button('Prijať').click()
  await see('nájdete ju v aplikácii v časti Domov')
  await button('Čakajúce potvrdenie').click()
  await button('Dokončiť').click()

  await sandbox('POST faults', { ...lost, apply: true })
  await button('Prijať').click()
  await see('Požiadavka úspešne autorizovaná')

  await button('Čakajúce potvrdenie').click()
  await button('Dokončiť').click()
  await sandbox('POST faults', { ...lost, status: 404, apply: true }) // the phone had sent the request twice
  await button('Prijať').click()
  await see('Táto požiadavka už nečaká na potvrdenie.')
})

test('if the server refuses a decision, the client sees an error and can try again', async () => {
  const refusal = {
    method: 'PUT',
    path: '/api/v1/auth/verifications/**',
    times: 1,
    status: 200,
    body: { success: false },
  }
  await open('marek')
  await sandbox('POST faults', refusal)
  for (const result of ['Pri autorizácii nastala chyba', 'Požiadavka úspešne autorizovaná']) {
    await button('Čakajúce potvrdenie').click()
    await button('Dokončiť').click()
    await button('Prijať').click()
    await see(result)
    await isAt('/authed/accounts')
  }
})

test('a confirmation opened on a locked phone waits for the PIN, and a failed decision shows an error', async () => {
  await startLocked(page, sandbox, 'marek')
  await expect(heading('Dobrý deň')).toBeVisible()
  await expect.poll(async () => (await phoneState()).preferences.firebaseTokenOnDevice).toBeTruthy() // the app reacts to pushes now
  await page.evaluate(() => {
    phone.background()
    phone.tap(phone.push({ title: 'Čakajúce potvrdenie', data: { navigate: '2fa', hash: 'confirm-marek-1' } }))
  })
  await typePin(page, '1234')
  await isAt('/authed/fullscreen/confirmation?hash=confirm-marek-1')
  await sandbox('POST faults', { method: 'PUT', path: '/api/v1/auth/verifications/**', status: 500 })
  await button('Zamietnuť').click()
  await see('Pri autorizácii nastala chyba')
  await isAt('/guest/content')
  expect(decisions(await sandbox('GET requests'))).toEqual(['confirm-marek-1/cancel'])
})

const openAddress = (address: string) => page.evaluate((target) => (location.hash = target), address)

test('an address alone cannot make a client confirm a change', async () => {
  await open('zuzana')
  const plan = '/menu/authed/investment-plan-change'
  const questionnaire = '/menu/authed/questionnaire-change'
  for (const [address, shown] of [
    ['/authed/verify-personal-data-change?id=1&newPhone=%2B421900000000', '/authed/personal-data-change'],
    ['/menu/authed/investment-change-verify?id=1', plan],
    // While the screen of the plan is already open.
    [`${plan}?accountNumber=2100401001&requestInvestmentPlanChange=true`, `${questionnaire}?accountNumber=2100401001`],
    ['/menu/authed/pepp-beneficiaries-change-verify?id=1', '/menu/authed/pepp-beneficiaries-change'],
    [`${plan}?accountNumber=2100401002&requestInvestmentPlanChange=true`, `${questionnaire}?accountNumber=2100401002`],
    ['/life-insurance/verify', '/life-insurance/overview'],
    ['/life-insurance/verify?isCancelingInsurance=true', '/life-insurance/overview'],
  ] as const) {
    await openAddress(address)
    await isAt(shown)
  }
})

const tapPush = (navigate: string) =>
  page.evaluate((address) => {
    phone.background()
    phone.tap(phone.push({ title: 'Overenie', data: { navigate: address } }))
  }, navigate)

test('a push cannot open the last step of a request again that the client has left', async () => {
  await open('zuzana', '/life-insurance/cancellation')
  await button('Požiadať o zrušenie').click()
  await see('Overenie SMS')
  await button('Domov').click()
  await isAt('/authed/accounts')
  await page.goBack() // the client can
  await see('Overenie SMS')
  await button('Domov').click()
  await tapPush('life-insurance_verify?isCancelingInsurance=true')
  await isAt('/life-insurance/overview')

  await open('zuzana', '/menu/authed/questionnaire-change')
  await tick('Radšej menej získať')
  await button('Požiadať o zmenu').click()
  await see('je potrebné, aby ste znížili podiel akcií')
  await button('Domov').click()
  await isAt('/authed/accounts')
  await tapPush('menu_authed_investment-plan-change?accountNumber=2100401001&requestInvestmentPlanChange=true')
  await isAt('/menu/authed/questionnaire-change?accountNumber=2100401001')

  const change = '/life-insurance/package?isEditingPackage=true'
  await open('zuzana', change)
  await page.getByRole('slider').fill('80000')
  await button('Pokračovať').click()
  await see('Zdravotný dotazník')
  await button('Domov').click()
  await isAt('/authed/accounts')
  await tapPush('life-insurance_health-questionnaire?isEditingPackage=true')
  await isAt(change)
})

test('a push cannot make a client sign an insurance without its conditions', async () => {
  const { insurance } = await sandbox('GET people/zuzana')
  await sandbox('PATCH people/zuzana', { insurance: { ...insurance, signed_at: null } }) // begun on another phone
  await open('zuzana')
  const openContracts = () => tapPush('life-insurance_contracts')
  await openContracts()
  await isAt('/life-insurance/summary')
  await tick(/súhlasím s poistnými podmienkami/)
  await button('Pokračovať').click()
  await isAt('/life-insurance/contracts')
  await page.goBack()
  await isAt('/life-insurance/summary')
  await openContracts()
  await isAt('/life-insurance/summary')
})

async function typeCodes(email: string, sms: string) {
  await field('Číslica 1').first().fill(email)
  await field('Číslica 1').last().fill(sms)
  await button('Odoslať žiadosť').click()
}

test('a push that arrives during a confirmation cannot replace the change', async () => {
  const confirmation = '/menu/authed/investment-change-verify'
  const consent = 'súhlasíte s novou investičnou stratégiou'
  await open('zuzana', '/menu/authed/investment-plan-change')
  await button('Chcem zmenu plánu').click()
  await see(consent)
  await openAddress(`${confirmation}?id=1&onlyQuestionnaireChange=true`)
  await isAt(`${confirmation}?id=1&onlyQuestionnaireChange=true`)
  await see(consent)
  await openAddress('/authed/verify-personal-data-change')
  await isAt('/authed/personal-data-change')
  await page.goBack()
  await typeCodes('5678', '1234')
  await see('Žiadosť o zmenu stratégie bola zaregistrovaná')
  await page.goBack() // the first confirmation is still in the history, but no change waits for a code any more
  await see('Evidujeme neschválený súhlas')
})

test('a wrong code is reported soon, also if the server does not tell whether the change is confirmed', async () => {
  await open('zuzana', '/menu/authed/investment-plan-change')
  await button('Chcem zmenu plánu').click()
  await see('Overenie SMS')
  await sandbox('POST faults', { path: '/api/v1/auth/account/*/counseling', kind: 'silent' })
  await typeCodes('5678', '4321')
  await see('Nesprávny kód.')
})

test('a wrong code is not taken for a success if another change waits already', async () => {
  await open('zuzana', '/menu/authed/investment-plan-change')
  await button('Chcem zmenu plánu').click()
  await see('Overenie SMS')
  await sandbox('PATCH people/zuzana', { pending: { profile: ['2100401001'] } }) // confirmed on another phone
  await typeCodes('5678', '4321')
  await see('Nesprávny kód.')
})
