import { linkBank } from '../finance/banks.ts'
import { Content, refuse, type Routes } from '../routes.ts'
import { page } from './page.ts'

/** The page of a bank, on which the client links an account. Both answers lead back to the app. */
export const bank: Routes = {
  'GET /bank/{visit}': ({ world, params, query }) => {
    const visit = world.bankVisits.find(({ id }) => id === Number(params.visit)) ?? refuse(404, 'Odkaz neplatí.')
    const answer = query.get('auto')
    if (!answer)
      return page(
        'sk',
        visit.bank.name,
        '<p>Kelvo chce čítať vaše účty a platby.</p><p><a href="?auto=yes">Súhlasím</a></p><p><a href="?auto=no">Zrušiť</a></p>',
      )
    world.bankVisits = world.bankVisits.filter((other) => other !== visit)
    const person = world.people.find(({ key }) => key === visit.person)
    if (answer === 'yes' && person) linkBank(world, person, visit)
    return new Content('text/plain', '', { Location: visit.returnTo }, 302)
  },
}
