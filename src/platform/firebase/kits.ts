// All in one file: if each were loaded separately, the browser build would load their shared code at every
// start.
import * as app from 'firebase/app';
import * as auth from 'firebase/auth';
import * as firestore from 'firebase/firestore/lite';
import * as functions from 'firebase/functions';
import * as storage from 'firebase/storage';

export { authPersistence } from './authPersistence';
export { pickGoogleIdentity } from './pickGoogleIdentity';
export { app, auth, firestore, functions, storage };
