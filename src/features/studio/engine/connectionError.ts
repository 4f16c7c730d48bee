/** The state of the connection to the backend, judged by the replies to the pings. */
export type ConnectionHealth = 'healthy' | 'unhealthy' | 'failed';

/** "clouds" is a problem with the backend, "agora" one with the sound. */
export interface ConnectionError {
  message: string;
  type: 'clouds' | 'agora';
}

const MESSAGES = {
  failed: "We're experiencing some server issues. Please try again. ",
  unhealthy: "Uh oh, we're having trouble with the connection. Please wait a moment and try again. ",
};

export const toConnectionError = (health: ConnectionHealth): ConnectionError | undefined =>
  health === 'healthy' ? undefined : { message: MESSAGES[health], type: 'clouds' };
