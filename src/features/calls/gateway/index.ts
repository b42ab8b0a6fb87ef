export { Janus } from './Janus'
export { JanusStreamingPlugin } from './JanusStreamingPlugin'
export { JanusVideoRoomPlugin, JanusVideoRoomPublisher } from './JanusVideoRoomPlugin'
