export interface Topic {
  label: string
  key: string
}

/** The topics for a call. The server needs the keys. */
export const topics: Topic[] = [
  { label: 'Všeobecné informácie', key: 'general-information' },
  { label: 'Vyššia investícia', key: 'higher-investment' },
  { label: 'Dorovu durav', key: 'smart-deposit' },
  { label: 'Detský účet', key: 'childrens-account' },
  { label: 'Európsky dôchodok - PEPP', key: 'pepp' },
  { label: 'Presun investície', key: 'transfer-of-investment' },
  { label: 'Dane', key: 'taxes' },
  { label: 'Kelvo Elite', key: 'kelvo-elite' },
  { label: 'Finančný kouč', key: 'financial-coach' },
  { label: 'Iné', key: 'other' },
]
export const withdrawalTopic: Topic = { label: 'Výber z účtu', key: 'withdrawals' }
