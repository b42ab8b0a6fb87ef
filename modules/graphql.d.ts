/** An operation of the module's own. It is parsed when the module is built. */
declare module '*.graphql' {
  const document: import('graphql').DocumentNode
  export default document
}
