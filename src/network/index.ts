/** What features need to reach the back-end. Modules of this folder import each other, never this file. */
export { apiBase, fetchHTMLContent, METHOD } from './apiBase'
export * from './errors'
export * from './errorTexts'
export { graphqlBase } from './graphqlBase'
export { _UploadFile, _UploadFileCRM, getCRMMediaHostUpload } from './uploads'
