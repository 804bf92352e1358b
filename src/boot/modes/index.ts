export { HomeProcedure } from './HomeProcedure'
export { PROCE, type Procedure } from './ProcedureManager'
