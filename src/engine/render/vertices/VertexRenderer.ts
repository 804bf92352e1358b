import type { Texture } from '../../assets/Texture'
import { RenderComponent } from '../RenderComponent'
import type { IndexBuffer, VertexBuffer } from './DeviceBuffer'

/** Which stretch of which buffers to draw. */
export class InputAssembler {
  firstIndex = 0

  constructor(
    public vertices: VertexBuffer,
    public indices: IndexBuffer,
    public indexCount = indices.data.length,
  ) {}
}

/** A texture times the colours of the vertices. Whether it repeats is the texture's own setting. */
export class VertexMaterial {
  /** Off draws opaque. */
  blend = true

  constructor(public texture: Texture | null = null) {}
}

/** One draw call. */
export interface VertexDrawing {
  readonly material: VertexMaterial
  readonly ia: InputAssembler
}

/** The hooks through which a component draws; one object can serve all components of a class. */
export interface VertexAssembler<C extends VertexRenderer = any> {
  /** Whether positions are relative to the node's anchor; else they lie in the world. */
  readonly useModel: boolean
  /** Comes before the drawing, after each `redraw`. */
  updateRenderData(component: C): void
  /** Hands over what to draw, in its order. */
  renderIA(component: C, draw: (drawing: VertexDrawing) => void): void
}

/**
 * Draws buffers of its own, in its place among the nodes: what was gathered before is drawn first. A node that
 * draws a thousand pictures this way costs as much as one.
 */
export abstract class VertexRenderer extends RenderComponent {
  abstract readonly assembler: VertexAssembler
}
