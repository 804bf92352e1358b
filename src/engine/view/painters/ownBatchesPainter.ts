/*
 * Makes the view a render group while the component is enabled.
 */
import { OwnBatches } from '../../render/OwnBatches'
import { painter } from './Painter'

export default painter(
  OwnBatches,
  (_, view) => void (view.isRenderGroup = true),
  view => void (view.isRenderGroup = false),
)
