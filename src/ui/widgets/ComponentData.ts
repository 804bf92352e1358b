import { ComponentBase } from '@/framework/component'

/** Attaches arbitrary data to a node. */
export class ComponentData extends ComponentBase {
  NumberData = 0
  StringData = ''
  AnyData: any = null
}
