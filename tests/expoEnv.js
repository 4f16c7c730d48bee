// Expo's module for the build's environment is none that Node can read.
module.exports = { env: process.env };
