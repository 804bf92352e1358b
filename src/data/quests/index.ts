export { describeTask } from './descriptions'
export { QuestData } from './QuestData'
export { TaskInfoData } from './TaskInfoData'
