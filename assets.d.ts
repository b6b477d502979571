/**
 * Lets the type checker accept imports of pictures and HTML pages, whose default export is a
 * number rather than a path.
 */
declare module '*.png' {
  const picture: number;
  export default picture;
}
declare module '*.jpg' {
  const picture: number;
  export default picture;
}
declare module '*.jpeg' {
  const picture: number;
  export default picture;
}
declare module '*.webp' {
  const picture: number;
  export default picture;
}
declare module '*.gif' {
  const picture: number;
  export default picture;
}
declare module '*.html' {
  const page: number;
  export default page;
}
