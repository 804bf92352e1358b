export type { BonePose } from './Pose'
export { Skeleton } from './Skeleton'
export { type Bone, type BoneMotion, type SkeletonAnimation, SkeletonData } from './SkeletonData'
