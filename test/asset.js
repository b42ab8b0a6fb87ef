const { basename } = require('node:path')

module.exports = {
  process: (_source, file) => ({ code: `module.exports = ${JSON.stringify(basename(file))};` }),
}
