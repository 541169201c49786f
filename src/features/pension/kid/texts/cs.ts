import 'dayjs/locale/cs'

export { texts } from './sk'
