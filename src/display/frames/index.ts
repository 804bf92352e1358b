export { FrameTask } from './FrameTask'
export { FRAME_TASKS, FrameTaskManager } from './FrameTaskManager'
