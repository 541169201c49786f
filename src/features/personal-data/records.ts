/** The client's personal data in the server's format, in an onboarding and in the profile. */
export interface PersonalData {
  email: string | null
  nationality_iso: string | null
  firstname: string | null
  surname: string | null
  birth_name_of_mother: string | null
  birth_name: string | null
  /** "+421" */
  phone_prefix: string | null
  phone: string | null
  birth_number: string | null
  /** Dates can also contain a time, which is ignored: "1986-08-14 00:00:00". */
  birth_date: string | null
  street: string | null
  street_number: string | null
  apartment_number: string | null
  city: string | null
  cityzip: string | null
  country_iso: string | null
  use_correspondent_address: boolean
  correspondent_street: string | null
  correspondent_street_number: string | null
  correspondent_apartment_number: string | null
  correspondent_city: string | null
  correspondent_cityzip: string | null
  correspondent_country_iso: string | null
  /** 'OP': identity card, 'pas': passport. */
  identity_type: 'OP' | 'pas' | null
  identity_id: string | null
  identity_valid_to: string | null
  birth_city: string | null
  birth_country_iso: string | null
  tax_country_iso: string | null
  country_and_tax_country_difference_reason: string | null
  wants_pit8c: 0 | 1 | null
  tax_office: string | null
  has_dic: boolean
  dic: string | null
  is_from_usa: boolean
  us_tax_number: string | null
  is_pep: boolean
  is_pep_description: string | null
  identity_document_data_confirmation?: 0 | 1
}
