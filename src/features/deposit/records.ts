/** The personal data of a guest who pays into the host's account. */
export interface Declarant {
  street: string | null
  street_number: string | null
  city: string | null
  country_iso: string | null
  birth_number: string | null
  birth_date: string | null
}
