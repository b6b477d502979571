import InCallManager from 'react-native-incall-manager';

/** The phone plays voices loudly, and stays on. */
export async function startCallAudio() {
  try {
    InCallManager.start({ media: 'audio' });
    InCallManager.setSpeakerphoneOn(true);
    InCallManager.setKeepScreenOn(true);
    InCallManager.stopProximitySensor();
    InCallManager.setForceSpeakerphoneOn(true);
    InCallManager.setMicrophoneMute(false);
  } catch (error) {
    console.warn('The call audio could not be started:', error);
  }
  await requestAudioFocus();
}

/** Other apps fall silent. */
export async function requestAudioFocus() {
  try {
    await InCallManager.requestAudioFocus();
  } catch (error) {
    console.error('Failed to request audio focus:', error);
  }
}

/** Takes the phone out of the call audio that a voice room may have left it in. Other apps go on playing. */
export const leaveCallAudio = () => void endCall();

async function endCall() {
  try {
    InCallManager.setForceSpeakerphoneOn(false);
    InCallManager.stop();
    // Stopping gives back only what starting has asked for.
    await InCallManager.abandonAudioFocus();
    // By now the call has stopped, which keeps the screen on where there is no proximity sensor.
    InCallManager.setKeepScreenOn(false);
  } catch (error) {
    console.warn('The call audio could not be left:', error);
  }
}
