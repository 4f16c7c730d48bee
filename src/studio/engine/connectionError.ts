/** How a reply to the keep-alive speaks of the studio's connection. */
export type ConnectionHealth = 'healthy' | 'unhealthy' | 'failed';

/** "clouds" is trouble with the backend, "agora" with the sound. */
export interface ConnectionError {
  message: string;
  type: 'clouds' | 'agora';
}

const MESSAGES = {
  failed: "We're experiencing some server issues. Please try again. ",
  unhealthy: "Uh oh, we're having trouble with the connection. Please wait a moment and try again. ",
};

/** The error to show after news of the sound; good ones say nothing about the backend. */
export const judgeSound = (
  news: ConnectionError | undefined,
  current: ConnectionError | undefined,
): ConnectionError | undefined => news ?? (current?.type === 'agora' ? undefined : current);

/** The error to show after a reply; good news from the backend says nothing about the sound. */
export function judgeConnection(
  health: ConnectionHealth,
  current: ConnectionError | undefined,
): ConnectionError | undefined {
  if (health !== 'healthy') return { message: MESSAGES[health], type: 'clouds' };
  return current?.type === 'clouds' ? undefined : current;
}
