// What `import()` does in the built browser app, where a module may need several files (see splitScreens.js).
const loading = new Map()

function load(file) {
  const known = loading.get(file)
  if (known) return known
  const started = new Promise((resolve, reject) => {
    const script = document.createElement('script')
    script.src = file
    script.onload = resolve
    script.onerror = () => {
      script.remove()
      // The next import tries again.
      loading.delete(file)
      reject(new Error(`${file} didn't load`))
    }
    document.head.append(script)
  })
  loading.set(file, started)
  return started
}

module.exports = async (id) => {
  const { files, needs } = globalThis.__screenFiles
  await Promise.all((needs[id] ?? []).map((file) => load(files[file])))
  return require.importAll(id)
}
