/** Everything that makes up a person's appearance. `readLook` has already checked the names. */
export interface Look {
  body: 'body_01' | 'body_02';
  skin: string;
  hairStyle: string;
  hairColor: string;
  top: string;
  topColor: string | null;
  bottom: string;
  bottomColor: string | null;
  shoes: string;
  shoesColor: string | null;
  accessory: string;
}
