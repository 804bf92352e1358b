export { z } from 'zod'
export * from './pages'
export * from './pieces'
export { type Described, describeRequests, request } from './request'
