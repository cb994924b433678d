/** The package's main file cannot be imported as a module, and its module file comes without types. */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer/dist/index'
}
