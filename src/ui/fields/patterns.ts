/** Finds an address in a text. Group 1 is the whole address, group 2 its "http(s)://(www.)", if present. */
export const REGEX_URL =
  /((https?:\/\/(?:www\.)?)?[\w#%+.:=@~-]{1,256}\.[\d()A-Za-z]{2,4}(?:\/[\w#%&()+./:=?@~-]*)?)/;

export const REGEX_NUMBER = /^\d+$/;
