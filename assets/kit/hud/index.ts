export { bound } from './bound'
export { Feature, footButton, roundButton } from './buttons'
export { Preview } from './Preview'
export { TopBar } from './TopBar'
