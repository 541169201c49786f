import { button, expect, field, isAt, open, phoneState, sandbox, see, sent, test } from './app'

test('a document opens; one that fails says so, and stays in the list', async () => {
  await open('zuzana', '/authed/documents?segment=tax-doc')
  await button('Potvrdenie o zdaniteľných príjmoch').click()
  await expect.poll(async () => (await phoneState()).openedFiles).toHaveLength(1)

  await button('Výpisy').click()
  const error = 'Dokument sa práve pripravuje.'
  await sandbox('POST faults', {
    path: '/api/v1/auth/client/documents/*/base64',
    status: 500,
    body: { error },
    times: 1,
  })
  await button('Výpis za minulý rok').click()
  await see(error)
  await button('Výpis za minulý rok').click()
  await expect.poll(async () => (await phoneState()).openedFiles).toHaveLength(2)
  const { files } = await phoneState()
  expect(files.map(({ path }) => path)).toEqual(['document.pdf'])

  await sandbox('POST faults', { path: '/api/v1/auth/client/documents/invoices', status: 500, times: 2 })
  await button('Faktúry').click()
  await see('Došlo k chybe. Skúste neskôr. (invoices)')
  await button('Znova načítať').click()
  await see('Faktúra za poplatky')
})

test('a password is changed, and opens the account from then on', async () => {
  await open('zuzana', '/menu/settings')
  await button('Správa účtu').click()
  await button('Zmena hesla').click()
  const tryWith = async (old: string, next: string, again = next) => {
    await field('Aktuálne heslo').fill(old)
    await field('Nové heslo').first().fill(next)
    await field('Potvrďte nové heslo').fill(again)
    await button('Potvrdiť zmenu').click()
  }
  const refusals: [string, string, string, string][] = [
    ['', '', '', 'Zadajte heslo'],
    ['Investujem1', 'investujem', 'investujem', 'Heslo musí obsahovať 1 veľké písmeno.'],
    ['Investujem1', 'Inv1', 'Inv1', 'Toto pole by malo mať aspoň 8 znakov'],
    ['Investujem1', 'Investujem2', 'Investujem3', 'Nové heslo sa nezhoduje s potvrdeným novým heslom'],
    ['Investujem1', 'Investujem1', 'Investujem1', 'Nové heslo nemôže byť totožné s pôvodným'],
  ]
  for (const [old, next, again, reason] of refusals) {
    await tryWith(old, next, again)
    await see(reason)
  }
  expect(await sent('user/password')).toEqual([])

  await tryWith('Investujem0', 'Investujem2')
  await see('Aktuálne heslo nie je správne.')
  await expect(field('Potvrďte nové heslo')).toHaveValue('Investujem2')

  await sandbox('POST faults', { path: '/api/v1/auth/user/password', kind: 'drop', apply: true, times: 1 })
  await field('Aktuálne heslo').fill('Investujem1')
  await button('Potvrdiť zmenu').click() // done, though nobody hears of it
  await see('Heslo bolo úspešne zmenené')
  await isAt('/menu/settings')
  expect((await sandbox('GET people/zuzana')).password).toBe('Investujem2')
})
