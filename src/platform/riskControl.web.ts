/** The SDK exists on the phone only. */
export const riskModule: { getToken(): Promise<string | null> } | undefined = undefined;
