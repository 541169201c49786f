import { QueryClient } from '@tanstack/vue-query'

/** A call that fails is made once more; then the screen says so. */
export const queryClient = new QueryClient({ defaultOptions: { queries: { retry: 1 } } })
