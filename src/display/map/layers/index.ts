export { BuildViewFacade, VirtualLayer } from './BuildViewFacade'
export { VirtualNode } from './VirtualNode'
export { VirtualNodeLayer } from './VirtualNodeLayer'
