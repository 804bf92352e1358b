/*
 * Collects what a component's assembler emits and files it under the view in `vertexContents` for
 * the 'vertices' pipe; the second callback drops that entry again.
 */
import { type VertexDrawing, VertexRenderer } from '../../render/vertices/VertexRenderer'
import { vertexContents } from '../drawing/VertexPipe'
import { painter } from './Painter'

export default painter(
  VertexRenderer,
  (component, view) => {
    const { assembler } = component
    assembler.updateRenderData(component)
    const drawings: VertexDrawing[] = []
    assembler.renderIA(component, drawing => drawings.push(drawing))
    // A fresh list replaces the former one, so no old drawings linger.
    vertexContents.set(view, { drawings, inWorld: !assembler.useModel })
    if (view.renderPipeId !== 'vertices') view.drawThrough('vertices')
  },
  view => {
    vertexContents.delete(view)
    view.showNothing()
  },
)
