/**
 * Tells TypeScript that importing a `.woff` file yields its address as a string.
 */
declare module '*.woff' {
  const address: string;
  export default address;
}
