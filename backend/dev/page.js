/** Whether the window is wide enough to show the app beside this page. */
const isDesk = matchMedia('(min-width: 1100px)').matches

const byId = (id) => document.getElementById(id)
const make = (tag, text, more = {}) =>
  Object.assign(document.createElement(tag), { textContent: text, ...more })

const customer = byId('customer')
let isChosen = false
let toastTimer

function say(text) {
  byId('toast').textContent = text
  clearTimeout(toastTimer)
  toastTimer = setTimeout(() => byId('toast').replaceChildren(), 6000)
}

/** What an answer says, in one line. */
function read(answer) {
  if (answer.error) return answer.error
  if (answer.customers)
    return answer.customers.length ? `Done for ${answer.customers.join(', ')}` : 'Nobody is meant.'
  const facts = Object.entries(answer).filter(
    ([, value]) => typeof value === 'string' || (typeof value === 'number' && value < 1e12),
  )
  return facts.map(([name, value]) => `${name}: ${value}`).join(' · ') || 'Done'
}

async function post(path, body) {
  const answer = await fetch(path, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...body, phone: customer.value }),
  })
  say(read(await answer.json()))
  await show()
}

for (const form of document.forms)
  form.addEventListener('submit', (event) => {
    event.preventDefault()
    const fields = Object.fromEntries(new FormData(form))
    // Four digits mean nothing without the number that the cashier asks for.
    if (/^\d{4}$/.test(fields.scanned)) fields.scanned = `${customer.value} ${fields.scanned}`
    void post(form.dataset.post, fields)
  })

/** Leaves a list alone that hasn't changed. Otherwise it would be replaced while somebody chooses from it. */
function replaceOptions(select, options) {
  if (select.dataset.options === JSON.stringify(options)) return
  const value = select.dataset.options && select.value
  select.dataset.options = JSON.stringify(options)
  select.replaceChildren(...options.map(([value, text]) => make('option', text, { value })))
  if (options.some(([option]) => option === value)) select.value = value
}

function showCustomers(customers) {
  const describe = ({ name, points, isSignedIn }) =>
    [
      name || 'new customer',
      `${points.toLocaleString('vi-VN')} points`,
      ...(isSignedIn ? ['signed in'] : []),
    ].join(' · ')
  replaceOptions(
    customer,
    customers.map((each) => [each.phone, `${each.phone} · ${describe(each)}`]),
  )
  const signedIn = customers.findLast(({ isSignedIn }) => isSignedIn)
  if (!isChosen && signedIn) customer.value = signedIn.phone
}

function showGroup({ title, rows }) {
  const group = make('details', '', { open: isDesk })
  const buttons = rows.map(({ name, says }) => {
    const button = make('button', says, { className: 'row', title: `POST /dev/scenario/${name}` })
    button.addEventListener('click', () => post(`/dev/scenario/${name}`, {}))
    button.dataset.name = name
    return button
  })
  group.append(make('summary', title), ...buttons)
  return group
}

async function show() {
  const { codes, customers, log, notices, scenarios, weather } = await (await fetch('/dev/state')).json()
  showCustomers(customers)
  byId('codes').replaceChildren(
    ...codes.slice(0, 4).map(({ digits, phone, purpose }) => {
      const item = make('li', '')
      item.append(make('b', digits), `${phone} · ${purpose}`)
      return item
    }),
    ...(codes.length ? [] : [make('li', 'None yet. Sign in on the app to get one.')]),
  )
  replaceOptions(byId('notices'), [...notices.map((title) => [title, title]), ['', 'A text of your own']])
  byId('own').hidden = byId('notices').value !== ''
  if (!document.querySelector('.row')) byId('cards').append(...scenarios.map(showGroup))
  const current = weather === 'bad-day' ? weather : `${weather}-service`
  for (const row of document.querySelectorAll('.row')) row.ariaPressed = String(row.dataset.name === current)
  byId('log').textContent = log.map((line) => JSON.stringify(line)).join('\n') || 'Nothing yet.'
}

customer.addEventListener('change', () => {
  isChosen = true
})
byId('notices').addEventListener('change', show)

if (isDesk) document.querySelector('iframe').src = '/'

const events = new EventSource('/dev/events')
for (const kind of ['code', 'points', 'push']) events.addEventListener(kind, show)
void show()
