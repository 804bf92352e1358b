export { FrameTask } from './FrameTask'
export { FRAME_TASKS } from './FrameTaskManager'
