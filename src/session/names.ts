/** "Zuzana Horváthová". Empty for a person who has only registered: then the server knows no name. */
export const fullName = (person?: { firstname?: string | null; surname?: string | null }) =>
  [person?.firstname, person?.surname].flatMap((name) => name?.trim() || []).join(' ')
