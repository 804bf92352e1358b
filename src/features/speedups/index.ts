export { findTrainee } from './trainees'
