import { NativeModules } from 'react-native';

type Processor = {
  startProcessing(effect: string): Promise<unknown>;
  updateEffect(effect: string): Promise<unknown>;
  stopProcessing(): Promise<unknown>;
};

/** Changes how the user's own voice sounds; a build without the processor has none. */
export const voiceEffects: Processor | undefined = NativeModules.AudioProcessor2;
