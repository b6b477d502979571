/**
 * Uses the browser's own WebRTC objects; `openMicrophone` rejects when the user refuses.
 */
export const createConnection = () => new RTCPeerConnection();
export const streamOf = (tracks: MediaStreamTrack[]) => new MediaStream(tracks);
export const openMicrophone = () => navigator.mediaDevices.getUserMedia({ audio: true, video: false });
