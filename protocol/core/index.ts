export { z } from 'zod'
export * from './pieces'
export { type Described, describeRequests, request } from './request'
