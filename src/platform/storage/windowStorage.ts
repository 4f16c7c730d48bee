/** A phone has one window. */
export { secureStorage as windowStorage } from './secureStorage';
