import { button, expect, field, heading, isAt, open, page, phoneState, sandbox, see, sent, test } from './app'

/** The card with this heading, which shows the state of one check. */
const card = (name: string) => page.locator('section').filter({ has: heading(name) })
const document = 'Preukaz totožnosti'

test('a client uploads a document, which is refused, and uploads it again, which is approved', async () => {
  await open('lucia', '/menu/authed/verification')
  const check = async (by: string) => {
    await card(document).getByRole('button', { name: by }).click()
    await button('Prejsť na overenie').click()
    await isAt('/menu/authed/verification')
    await expect(card(document)).toContainText('Nahrané, čakáme na schválenie')
    await expect(card(document).getByRole('button')).toHaveCount(0)
  }
  const decide = async (decision: object) => {
    await sandbox('POST people/lucia/approve', decision)
    await button('Späť').click()
    await isAt('/menu/settings')
    await page.goto('/#/menu/authed/verification')
  }
  await expect(card('Overenie identity')).toContainText('Nutné overiť')
  await check('Nahrať')
  await decide({ reject: true })
  await expect(card(document)).toContainText('Nutné nahrať')
  await check('Nahrať')
  await decide({})
  await expect(card('Overenie identity')).toContainText('Úspešne overené')
  await expect(card(document).getByRole('button', { name: 'Nahrať nový' })).toBeVisible()
  await expect(card(document)).toContainText('HN330871')
})

test('a client can ask to verify the phone while a change of personal data waits for approval', async () => {
  await open('marek', '/menu/authed/verification')
  await see('Zmeny súvisiace s osobnými údajmi čakajú na schválenie.')
  await button('Overiť telefón').click()
  await see('Notifikácia odoslaná')
  expect((await phoneState()).events).toContainEqual({
    name: 'verification_request',
    properties: { env: 'production', language: 'sk', type: 'phone', phone: '+421900100107' },
  })
})

test('if the checks fail to load, they are not shown as missing', async () => {
  const { id } = await sandbox('POST faults', { path: '/api/v1/auth/client/verifications', status: 200, body: {} })
  await open('zuzana', '/menu/authed/verification')
  await see('Došlo k chybe. Skúste neskôr.')
  await expect(page.getByText('Nutné')).toHaveCount(0)
  await sandbox(`DELETE faults/${id}`)
  await button('Znova načítať').click()
  await expect(card('Overenie e-mailu')).toContainText('Úspešne overené')
})

const chooseStatement = (name: string, mimeType: string) =>
  page.locator('input[type=file]').setInputFiles({ name, mimeType, buffer: Buffer.from('%PDF') })
async function describeAccount() {
  await field('Názov banky').fill('Tatra banka')
  await field('Názov účtu').fill('Lucia Benková')
  await field('IBAN').fill('SK31 1200 0000 1987 4263 7541')
}

test('a guest sees why a bank statement is refused', async () => {
  await page.goto('/#/onboarding/verify-bank')
  await chooseStatement('vypis.pdf', 'application/pdf')
  await describeAccount()
  await button('Nahrať výpis').click()
  await see('Neplatné prihlásenie.')
})

test('a client can also prove the identity with a bank statement', async () => {
  const done = { has_identity_verified: true, has_email_verified: true, has_document_uploaded: true }
  await sandbox('PATCH people/lucia', { profile: { identity_code: 'YN' }, verifications: done })
  await open('lucia')
  await see('Neúplná registrácia')
  await page.goto('/#/onboarding/verify-bank')
  await button('Nahrať výpis').click()
  await see('Povinná hodnota.')
  await chooseStatement('vypis.txt', 'text/plain')
  await describeAccount()
  await button('Nahrať výpis').click()
  await see('Výpis nahrajte ako obrázok alebo PDF.')
  await chooseStatement('bank_statement_march_2023.pdf', 'application/pdf')
  await see('bank_statement_march.. .pdf')
  await button('Nahrať výpis').click()
  await isAt('/menu/settings')
  await button('Domov').click()
  await see('Prehľad účtov')
  await expect(page.getByText('Neúplná registrácia')).toBeHidden()
  expect((await sent('bankaccount')).at(-1)).toEqual({
    statement: { file: 'bank_statement_march_2023.pdf', type: 'application/pdf' },
    bank_name: 'Tatra banka',
    name: 'Lucia Benková',
    iban: 'SK31 1200 0000 1987 4263 7541',
    swift: '',
  })
  await page.goto('/#/menu/authed/verification')
  await expect(card('Overenie identity')).toContainText('Bankovým výpisom')
  await expect(card('Overenie identity')).toContainText('Nahrané, čakáme na schválenie')
})
