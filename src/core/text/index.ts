export * as StringUtil from './StringUtil'
