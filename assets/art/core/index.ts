// The renderer in one import. A toy() is built from solids; each becomes SVG paths with gradients.
export * from './colour' // blend(), shade(), materials
export * from './definitions' // svgFile(): a drawing as a whole file
export * from './loft' // loft(): the solid behind all solids
export * from './outlines' // plans of solids: roundedRect(), circle(), roundedPolygon()
export * from './solids' // box(), cylinder(), rod(), ball(), lathe(), loft(), pillow(), dome()
export * from './space' // camera, light, frames: at(), withCamera()
export * from './surfaces' // face(), draw(), windowAt(): doors, windows, signs
export * from './toy' // toy(): order, outline, shadow
