export { reachability } from './netInfo'
