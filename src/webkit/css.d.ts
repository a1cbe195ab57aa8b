declare module '*.module.css' {
  /** From a class's name in the file to its name on the page. */
  const classes: Readonly<Record<string, string>>;
  export default classes;
}

declare module '*.css';
