import { ComponentBase } from '@/framework/component'

/** Marks a component that lives by routed messages. Any component gets those that it has an `onFMessage_` method for. */
export class FWSComponent extends ComponentBase {}
