/** A flag without a value is neither on nor off. */
export class FeatureFlag {
  readonly key: string;
  readonly value?: string;
  readonly payload?: Readonly<Record<string, unknown>>;

  constructor(key: string, value?: string, payload?: Readonly<Record<string, unknown>>) {
    this.key = key;
    // Lowercased once here, so 'ON' from the service also counts as on.
    this.value = value?.toLowerCase();
    this.payload = payload;
  }

  /**
   * Gives undefined for a missing or empty value and 0 for '0'; a text such as 'off' throws.
   */
  valueAsNumber(): number | undefined {
    if (!this.value) return undefined;
    const number = Number(this.value);
    if (Number.isNaN(number)) {
      throw new TypeError(`Feature flag ${this.key} returned invalid number: ${this.value}`);
    }
    return number;
  }

  payloadValue(name: string): unknown {
    return this.payload?.[name];
  }

  /**
   * The argument isn't lowercased, so a string must already be: 'On' never matches, while `true`
   * matches a flag set to 'TRUE'.
   */
  is(value: string | number | boolean): boolean {
    return this.value === String(value);
  }

  isOn(): boolean {
    return this.is('on');
  }

  isOff(): boolean {
    return this.is('off');
  }
}
