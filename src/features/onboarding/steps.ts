/** How many steps an onboarding has. A registered client skips two; the pension product has a document of its own. */
export const countSteps = (product?: string, isRegistered = false) =>
  (isRegistered ? 5 : 7) + Number(product === 'pepp')
