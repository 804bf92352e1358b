export { MotionTrail } from './MotionTrail'
export { ParticleSystem } from './ParticleSystem'
export { Particles, Value as ParticleValue } from './Particles'
export { type ParticleSettings, ParticleSpace, type Spread } from './settings'
