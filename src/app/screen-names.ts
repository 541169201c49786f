/**
 * The names of all screens, so that a mistyped name does not compile. A new routes.ts needs a line here, a new screen
 * in it does not. These are only types: the router finds the files itself.
 */
export type Table =
  | typeof import('../features/accounts/routes').default
  | typeof import('../features/change-requests/routes').default
  | typeof import('../features/content/routes').default
  | typeof import('../features/deposit/routes').default
  | typeof import('../features/coach/analysis/routes').default
  | typeof import('../features/coach/banks/account/routes').default
  | typeof import('../features/coach/banks/link/routes').default
  | typeof import('../features/coach/banks/routes').default
  | typeof import('../features/coach/budgets/routes').default
  | typeof import('../features/coach/cash/routes').default
  | typeof import('../features/coach/category-rules/routes').default
  | typeof import('../features/coach/consents/routes').default
  | typeof import('../features/coach/net-worth/routes').default
  | typeof import('../features/coach/overview/routes').default
  | typeof import('../features/coach/payment/routes').default
  | typeof import('../features/coach/transactions/routes').default
  | typeof import('../features/home/routes').default
  | typeof import('../features/insurance/routes').default
  | typeof import('../features/menu/routes').default
  | typeof import('../features/movements/routes').default
  | typeof import('../features/notifications/routes').default
  | typeof import('../features/onboarding/routes').default
  | typeof import('../features/pension/routes').default
  | typeof import('../features/plan/routes').default
  | typeof import('../features/profile/routes').default
  | typeof import('../features/referrals/routes').default
  | typeof import('../features/shared-accounts/routes').default
  | typeof import('../features/sign-in/routes').default
  | typeof import('../features/withdrawal/routes').default

declare module '../core/screen' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the only way to fill a type from another file
  interface ScreenNames extends Record<Table[number]['name'], true> {}
}
