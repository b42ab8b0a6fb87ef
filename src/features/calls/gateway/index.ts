// Downloaded feature modules know what follows by name. Keep it, though nothing in the app uses it.

export { Janus } from './Janus'
export { JanusStreamingPlugin } from './JanusStreamingPlugin'
export { JanusVideoRoomPlugin, JanusVideoRoomPublisher } from './JanusVideoRoomPlugin'
