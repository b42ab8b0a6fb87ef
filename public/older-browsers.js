// Runs before the app, also in browsers that can't read the app's own scripts, so it is written for very old ones.
;(function () {
  function add(owner, name, value) {
    if (!owner[name]) Object.defineProperty(owner, name, { value: value, configurable: true, writable: true })
  }
  function at(index) {
    var place = Math.trunc(index) || 0
    return this[place < 0 ? this.length + place : place]
  }
  function findLastIndex(test, self) {
    var index = this.length - 1
    while (index >= 0 && !test.call(self, this[index], index, this)) index -= 1
    return index
  }

  // Phones with Android 5 stay at Chrome 95, and iPhones may still have iOS 15.0. The app and its libraries call these.
  add(Object, 'hasOwn', function (object, name) {
    return Object.prototype.hasOwnProperty.call(object, name)
  })
  add(Array.prototype, 'at', at)
  add(String.prototype, 'at', function (index) {
    return at.call(String(this), index)
  })
  add(Object.getPrototypeOf(Uint8Array.prototype), 'at', at)
  add(Array.prototype, 'findLastIndex', findLastIndex)
  add(Array.prototype, 'findLast', function (test, self) {
    return this[findLastIndex.call(this, test, self)]
  })
  // Only descriptions of animations are copied.
  add(self, 'structuredClone', function (value) {
    return JSON.parse(JSON.stringify(value))
  })

  // Workers have this script, too.
  if (!self.document) return
  addEventListener('error', function (event) {
    var root = document.getElementById('root')
    if (!/SyntaxError/.test(event.message) || root.firstChild) return
    root.style.cssText = 'align-items: center; padding: 24px; background: white; font: 18px/1.5 sans-serif'
    root.textContent =
      'Trình duyệt này đã quá cũ để mở Zelvano. Bạn vui lòng cập nhật trình duyệt, hoặc mở trang này bằng trình duyệt khác.'
  })
})()
