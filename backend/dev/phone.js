/** The call centre's end of a call, with the microphone of this page. */
const card = document.getElementById('phone')
const state = card.querySelector('output')
const sound = Object.assign(new Audio(), { autoplay: true })

let line
let peer
let microphone
/** A call that rings here. */
let offer
/** Where the customer can be reached; this may come before the description of the sound. */
let early = []

const send = (kind, facts = {}) => line.send(JSON.stringify({ kind, ...facts }))

/** "idle", "rings" here, or "busy". Each button shows in one of them. */
function show(text, phase) {
  state.textContent = text
  for (const part of card.querySelectorAll('[data-when]'))
    part.hidden = !part.dataset.when.split(' ').includes(phase)
}

function hangUp(text) {
  for (const track of microphone?.getTracks() ?? []) track.stop()
  peer?.close()
  peer = microphone = offer = undefined
  early = []
  show(text, 'idle')
}

async function openPeer() {
  microphone = await navigator.mediaDevices.getUserMedia({ audio: true })
  peer = new RTCPeerConnection()
  for (const track of microphone.getTracks()) peer.addTrack(track)
  peer.onicecandidate = ({ candidate }) => candidate && send('candidate', { candidate })
  peer.ontrack = ({ track }) => {
    sound.srcObject = new MediaStream([track])
  }
}

async function hear(description) {
  await peer.setRemoteDescription(description)
  for (const candidate of early.splice(0)) await peer.addIceCandidate(candidate)
}

async function call() {
  show('Rings …', 'busy')
  await openPeer()
  await peer.setLocalDescription(await peer.createOffer())
  const phone = document.getElementById('customer').value
  send('call', { phone, seconds: card.querySelector('input').value, description: peer.localDescription })
}

async function answer() {
  show('Connected', 'busy')
  await openPeer()
  await hear(offer)
  await peer.setLocalDescription(await peer.createAnswer())
  send('answer', { description: peer.localDescription })
}

const events = {
  ring({ description }) {
    offer = description
    show('A customer calls.', 'rings')
  },
  accept: ({ description }) => hear(description).then(() => show('Connected', 'busy')),
  candidate({ candidate }) {
    if (peer?.remoteDescription) void peer.addIceCandidate(candidate)
    else early.push(candidate)
  },
  async renew({ description }) {
    await peer.setRemoteDescription(description)
    await peer.setLocalDescription(await peer.createAnswer())
    send('answer', { description: peer.localDescription })
  },
  key: ({ key }) => show(`The customer presses ${key}.`, 'busy'),
  over: ({ reason }) => hangUp(reason),
}

function open() {
  line = new WebSocket(new URL('/dev/line', location.href.replace(/^http/, 'ws')))
  line.onmessage = ({ data }) => {
    const { kind, ...facts } = JSON.parse(data)
    events[kind](facts)
  }
  // The server has ended, and may be starting again.
  line.onclose = () => setTimeout(open, 1000)
}

const actions = {
  call,
  answer,
  async hangUp() {
    send('hangUp')
    hangUp('You have hung up.')
  },
}
for (const button of card.querySelectorAll('button'))
  button.addEventListener('click', () => actions[button.name]().catch((failure) => hangUp(String(failure))))

hangUp('')
open()
