export { QuestData } from './QuestData'
export { TaskInfoData } from './TaskInfoData'
