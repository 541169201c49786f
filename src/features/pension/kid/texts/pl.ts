import 'dayjs/locale/pl'

export { texts } from './sk'
