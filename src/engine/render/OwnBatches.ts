import { RenderComponent } from './RenderComponent'

/**
 * Keeps a subtree in batches of its own. When a node appears, disappears or changes its order, the renderer rebuilds
 * the batches that hold it: with this component on a busy layer, it rebuilds that layer alone. Costs one draw call.
 */
export class OwnBatches extends RenderComponent {}
