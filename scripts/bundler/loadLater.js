// What `import()` does in the built browser app, where a module may need several files (see splitScreens.js).
module.exports = async (id) => {
  const { files, needs } = globalThis.__screenFiles
  await Promise.all((needs[id] ?? []).map((file) => globalThis.__loadBundleAsync(files[file])))
  return require.importAll(id)
}
