import { NativeModules } from 'react-native';

type RiskModule = { getToken(): Promise<string | null> };

/** The risk-control SDK's module; a build without the SDK has none. */
export const riskModule: RiskModule | undefined = NativeModules.YiDunRisk;
