/**
 * Numbers in the key information document that depend on the price list or tax laws. Every December, the firm confirms those
 * of the new year. In `src/locales/` it then also checks the limit of the Polish pension product (`OIPE_…`,
 * `PEPP_PL_investment_frequency_…_tooltip`) and the rates with a date (`product_detail_…`, `product_modal_…`).
 */
export const limits = {
  sk: {
    /** Price list, 2026 */
    leastPayment: '10 €',
    /** 2026: § 11 of Act 595/2003 on income tax, together with supplementary pension saving */
    deductible: '180 €',
  },
  cs: {
    /** Price list, 2026 */
    leastPayment: '250 Kč',
    /** 2026: § 15a of Act 586/1992 on income tax */
    deductible: '48 000 Kč',
    /** 2026: § 6 (9) of Act 586/1992 on income tax */
    fromEmployer: '50 000 Kč',
  },
  hr: {
    /** Price list, 2026 */
    leastPayment: '10 €',
    /** 2026: Income Tax Act, Official Gazette 115/16 as amended, for each worker */
    fromEmployer: { monthly: '67 €', yearly: '804 €' },
  },
  pl: {
    /** Price list, 2026 */
    leastPayment: '50 zł',
  },
}
