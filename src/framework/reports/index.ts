export { ErrorReport, TimerDataKey } from './ErrorReport'
