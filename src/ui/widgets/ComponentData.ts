import { ComponentBase } from '@/framework/component'

/** Keeps what other code wants to remember of a node. */
export class ComponentData extends ComponentBase {
  NumberData = 0
  StringData = ''
  AnyData: any = null
}
