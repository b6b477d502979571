import { NativeModules } from 'react-native';

/** Takes the phone out of the call audio that a voice room may have left it in. Builds without voice rooms have none. */
export function leaveCallAudio() {
  const manager = NativeModules.InCallManager;
  try {
    // Minus one keeps the sound off the forced loudspeaker; the empty text asks for no tone at the end.
    manager?.setForceSpeakerphoneOn(-1);
    manager?.stop('');
  } catch (error) {
    console.warn('The call audio could not be left:', error);
  }
}
