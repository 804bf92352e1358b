export { HomeProcedure } from './HomeProcedure'
export { PROCE, type Procedure, ProcedureManager } from './ProcedureManager'
