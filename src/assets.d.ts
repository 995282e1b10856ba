/**
 * Lets images and WebAssembly files be imported as numbers.
 */
declare module '*.webp' {
  const source: number;
  export default source;
}
declare module '*.png' {
  const source: number;
  export default source;
}
declare module '*.wasm' {
  const source: number;
  export default source;
}
