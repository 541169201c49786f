import { button, expect, field, heading, isAt, page, see, test, tick, typePin } from './app'

const box = (name: string) => page.getByRole('textbox', { name })
const next = () => button('Pokračovať').click()

/** Everything but the amounts stands as proposed. */
async function answerQuestions() {
  await box('Koľko chcete investovať jednorazovo?').fill('1000')
  await box('Zvolená hodnota v rokoch').fill('12')
  await tick('Nemám stanovenú cieľovú sumu')
  for (const answer of ['zhruba polovicu', 'zhruba do roka', 'zarobiť 4 – 7 %', 'Nebudem predávať']) await tick(answer)
  await button('Mzda').click()
  const theory = page.getByRole('radio', { name: 'Viem, čo to je' })
  for (; await theory.count();) await theory.click() // one instrument opens after the other
  await next()
}

test('a newcomer gets from the introduction to the home screen', async () => {
  await page.goto('/')
  await button('Otvoriť účet').click()
  await tick('Zhodnocovať svoje peniaze')
  await next()
  await button(/^Zhodnotenie peňazí/).click()
  await button('Vyzerá to dobre').click()
  await answerQuestions()

  await see('Návrh investičného plánu')
  await button('Otvoriť účet').click()

  await field('Zadajte e-mail').fill('nina@example.test')
  await field('Zadajte heslo').fill('Heslo123')
  await tick(/zásadami ochrany/)
  await tick(/elektronicky/)
  await next()

  await button('Prejsť na overenie').click()
  await box('Mobil').fill('900100102')
  await tick('Vyhlasujem')
  await next()

  await field('Číslica 1').first().fill('5678')
  await field('Číslica 1').last().fill('1234')
  await next()

  await tick(/Svojím podpisom/)
  await field('Napíšte: Nina Nováková').fill('Nina Nováková')
  await button('Podpísať').click()

  await see('1 000 €')
  await button('Platbu zrealizovať neskôr').click()
  await typePin(page, '1234')
  await expect(heading('Potvrďte PIN')).toBeVisible()
  await typePin(page, '1234')
  await isAt('/authed/accounts')
  await see('Zhodnotenie peňazí')
})
