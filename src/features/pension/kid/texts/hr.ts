import 'dayjs/locale/hr'

export { texts } from './sk'
