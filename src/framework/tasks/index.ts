export { begin } from './begin'
export { FunctionTask } from './FunctionTask'
export { Task, type TaskListener } from './Task'
export { TaskList } from './TaskList'
