// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { Janus } from './Janus'
export { JanusStreamingPlugin } from './JanusStreamingPlugin'
export { JanusVideoRoomPlugin, JanusVideoRoomPublisher } from './JanusVideoRoomPlugin'
