// Node can't load Expo's own module for the environment of the build.
module.exports = { env: process.env };
