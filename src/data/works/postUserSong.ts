import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';

/** Adds a work to the user's own, or makes a private one. */
export const postUserSong = (songData: ServerRequest<'http-postUserSong'>['songData']) =>
  makeApiCall('http-postUserSong', { songData }, 'Unable to add song');
