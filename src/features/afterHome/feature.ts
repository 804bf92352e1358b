/*
 * Registers `afterHome` through a factory, and `jumps` through a dynamic import that loads on its
 * own.
 */
import { provide, provideLazily } from '@/framework/service'
import { AfterHome } from './AfterHome'

provide('afterHome', () => new AfterHome())
provideLazily(
  'jumps',
  () => import('./jumps'),
  code => code,
)
