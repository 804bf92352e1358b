export { ComponentBase } from './ComponentBase'
export { EngineWrap } from './EngineWrap'
export { TimeoutHandle, TimerWrap } from './TimerWrap'
