/** "Zuzana Horváthová". Empty if the person has only registered, because the server then knows no name. */
export const fullName = (person?: { firstname?: string | null; surname?: string | null }) =>
  [person?.firstname, person?.surname].flatMap((name) => name?.trim() || []).join(' ')
