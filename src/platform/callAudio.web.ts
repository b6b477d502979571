/** A page has no say in where its sound goes. */
export const startCallAudio = async () => {};
export const requestAudioFocus = async () => {};
export const leaveCallAudio = () => {};
