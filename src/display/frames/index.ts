export { FrameTask } from './FrameTask'
export { FrameTaskManager } from './FrameTaskManager'
