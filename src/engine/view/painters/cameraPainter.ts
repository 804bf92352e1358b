import { apply, combine, identity, invert } from '../../geometry/Matrix'
import { worldMatrix } from '../../node/space'
import { Camera } from '../../render/Camera'
import { gpu } from '../gpu'
import type { NodeView } from '../mirror/NodeView'
import { painter } from './Painter'

/** The cameras at work, by their own views, with the view of what each shows. */
const cameras = new Map<NodeView, { camera: Camera; subject: NodeView | undefined }>()

/** Only notes the camera: where it looks depends on nodes that may still change before the picture. */
export default painter(
  Camera,
  (camera, view) => {
    const known = cameras.get(view)
    if (known?.camera !== camera) cameras.set(view, { camera, subject: undefined })
  },
  view => {
    const known = cameras.get(view)
    cameras.delete(view)
    if (known?.subject) release(known.subject)
    gpu.renderer.background.color = gpu.paper
  },
)

/** Puts what the cameras show where they see it. The nodes themselves stay where they are. */
export function aimCameras(): void {
  for (const known of cameras.values()) {
    const { camera } = known
    const view = camera.subject.mirror as NodeView | undefined
    if (known.subject && known.subject !== view) release(known.subject)
    known.subject = view
    if (view) aim(camera, view)
    const paper = camera.backgroundColor
    if (paper.a > 0) gpu.renderer.background.color = paper.rgb
  }
}

function aim({ subject, viewMatrix, zoomRatio }: Camera, view: NodeView) {
  const above = subject.parent ? worldMatrix(subject.parent) : identity()
  const seen = apply(combine(invert(above), combine(viewMatrix, above)), subject.position)
  view.lens = { ...seen, zoom: zoomRatio }
  view.follow()
  // As a render group, the map is moved on the GPU as a whole, without visiting its children.
  view.isRenderGroup = true
}

function release(view: NodeView) {
  view.lens = null
  view.follow()
  view.isRenderGroup = false
}
