import { installBridge } from './bridge.ts'

installBridge('ios', {})
