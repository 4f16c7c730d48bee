// The engine's imports reach the phone's own modules, which only a bundler can read.
const Module = require('node:module');

const resolve = Module._resolveFilename;
Module._resolveFilename = (name, ...rest) =>
  resolve(name === 'react-native' ? 'react-native-web' : name, ...rest);
