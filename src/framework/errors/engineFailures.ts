import { Component, Node, reportFailures } from '@/engine'
import { ErrorInfo } from './ErrorInfo'
import { ErrorUtils } from './ErrorUtils'

/** Marks the record of an error that only the engine has caught. */
export const ENGINE_CALLBACK = 'engine callback'

/** From now on an error in a hook, listener, action or timer that the engine runs is recorded, and the game goes on. */
export function reportEngineFailures(): void {
  reportFailures((error, funcName, owner) => {
    const node = owner instanceof Component ? owner.node : owner
    const record = new ErrorInfo({ errMsgInfo: error, funcName, customInfo: ENGINE_CALLBACK })
    if (owner instanceof Component) record.component = ErrorUtils.getComponentName(owner)
    if (node instanceof Node) record.node = ErrorUtils.getNodeName(node)
    ErrorUtils.errorMessage(record)
  })
}
