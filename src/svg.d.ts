/** A picture as an address that holds it whole: <ion-icon> takes it, and it loads with the file that imports it. */
declare module '*.svg' {
  const address: string;
  export default address;
}
