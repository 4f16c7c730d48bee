const { HttpsError, onCall } = require('firebase-functions/v2/https');

// A "-" in the name of a function means a group.
exports.http = {
  getPlayStats: onCall(({ auth }) => {
    if (!auth) throw new HttpsError('unauthenticated', 'Sign in first.');
    return { uid: auth.uid };
  }),
  getSongsWithRecordings: onCall(({ data }) => {
    if (data.cursor === null) throw new HttpsError('invalid-argument', 'A missing field must be left out.');
    return { songs: [] };
  }),
};
