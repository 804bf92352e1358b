import { X } from '../errors'
import { type ConsoleNeeds, consoleTools } from './consoleTools'

export type { ConsoleNeeds }

/** Adds the developer's tools to `X`. Import this module in development runs only: one of the tools spends. */
export const installConsoleTools = (needs: ConsoleNeeds) => Object.assign(X, consoleTools(needs))
