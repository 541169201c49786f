import { computed, reactive, watch } from 'vue'
import { type CountryOption, sortedCountriesByEuThenName, useCountries } from '../../core/countries'
import type { Field } from '../../ui/form/field'
import { showFaults, useForm } from '../../ui/form/form'
import type { ServerErrors } from '../../ui/form/messages'
import { hasTiesToUs, isShown, type PersonalDataField, type PersonalDataForm, type Place } from './fields'
import { idNumberLabel, personalDataFieldLabels } from './labels'
import { personalDataValidations } from './rules'

/** The props of all sections of the form. */
export interface PersonalDataSection {
  formData: { [name in PersonalDataField]: Field<PersonalDataForm[name]> }
  isAsked: (name: PersonalDataField) => boolean
  countries: CountryOption[]
  hasTiesToUs: boolean
  /** The errors of the server. */
  vBe?: ServerErrors
  /** True if the identity check has filled in the form. Missing values are then marked. */
  showOnfidoAlert?: boolean
}

/** Creates the form from the stored values. Later changes of the stored values don't change the form. */
export function usePersonalData(stored: PersonalDataForm, place: Place) {
  const form = reactive(stored)
  const { fields: formData, check } = useForm(form, () => personalDataValidations(form, place))

  const isTied = computed(() => hasTiesToUs(form))
  watch(isTied, () => (form.haveTIN ||= isTied.value), { immediate: true })

  const all = useCountries()
  const countries = computed(() => sortedCountriesByEuThenName(all.value))

  const section = computed<PersonalDataSection>(() => ({
    formData,
    isAsked: (name) => isShown(name, form, place),
    countries: countries.value,
    hasTiesToUs: isTied.value,
  }))

  /** Returns true if the form is valid. Otherwise shows the errors. */
  function passes() {
    const failed: string[] = check()
    const labels = { ...personalDataFieldLabels, personalIdentNumber: { text: idNumberLabel(form.nationality) } }
    const inOrder = Object.keys(labels).filter((name) => failed.includes(name))
    if (failed.length) void showFaults(inOrder, labels)
    return !failed.length
  }
  return { form, section, passes }
}
