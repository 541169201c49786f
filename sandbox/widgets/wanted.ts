/** The parameters of the address: /_widgets/?page=form&lang=hu&text=130 */
export const wanted = {
  page: 'form',
  lang: 'sk',
  text: '100',
  ...(Object.fromEntries(new URLSearchParams(location.search)) as { page?: string; lang?: string; text?: string }),
}

/** Returns a sample text. Hungarian has long words. */
export const say = (sk: string, hu: string) => (wanted.lang === 'hu' ? hu : sk)
