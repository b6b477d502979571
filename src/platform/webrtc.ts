/** The media connections of the voice rooms. The library calls native code while it loads, so it loads with the first. */
// eslint-disable-next-line @typescript-eslint/no-require-imports
const library = () => require('react-native-webrtc') as typeof import('react-native-webrtc');

// The library works like browsers do, so the app uses their types.
export const createConnection = () => new (library().RTCPeerConnection)() as unknown as RTCPeerConnection;
export const streamOf = (tracks: MediaStreamTrack[]) =>
  new (library().MediaStream)(tracks as never) as unknown as MediaStream;
export const openMicrophone = async () =>
  (await library().mediaDevices.getUserMedia({ audio: true, video: false })) as unknown as MediaStream;
