/*
 * Asks for the app's status with an empty request, as the function takes no fields.
 */
import { makeApiCall } from './makeApiCall';

export const getAppStatus = () => makeApiCall('http-getAppStatus', {}, 'Unable to load app status');
