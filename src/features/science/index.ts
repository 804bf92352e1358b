export { openScience } from './rules/openScience'
export { ScienceController } from './rules/ScienceController'
export { UpdateScienceIcon } from './rules/UpdateScienceIcon'
