import { toValue } from 'vue'
export interface Field<T = unknown> {
  // what every input sees
  $model: T
  readonly $dirty: boolean
  readonly $invalid: boolean
  readonly $error: boolean
  readonly $errors: { $message: string; $validator: string }[]
  $touch(): void
  $reset(): void
}
type Status = Omit<Field, '$model' | '$errors'> & {
  $value: any
  readonly $issues: readonly { $message: string; $rule: string }[]
  readonly $rules: object
}
type FieldOf<S extends Status> = Field<Exclude<S['$value'], undefined>> & {
  // Regle adds undefined to every value's type
  readonly [rule in keyof S['$rules']]: { readonly $invalid: boolean }
}

export function field<S extends Status>(source: S | (() => S)): FieldOf<S> {
  return new Proxy({} as FieldOf<S>, {
    get(_, name: string) {
      const status = toValue(source)
      if (name === '$model') return status.$value
      if (name === '$errors') return status.$issues.map((i) => ({ $message: i.$message, $validator: i.$rule }))
      const rule = (status.$rules as Record<string, { $valid: boolean }>)[name]
      return rule ? { $invalid: !rule.$valid } : status[name as keyof S]
    },
    set: (_, name, value) => name === '$model' && ((toValue(source).$value = value), true),
  })
}
