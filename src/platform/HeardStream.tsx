/** The phone plays every stream that arrives by itself. */
export const HeardStream = (_: { stream: MediaStream }) => null;
