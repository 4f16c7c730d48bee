/** A phone has only one window. */
export { secureStorage as windowStorage } from './secureStorage';
