/** In the browser build, the address of the file. */
declare module '*.ttf' {
  const address: string;
  export default address;
}
