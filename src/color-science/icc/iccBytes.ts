/** Part of an ICC file. Whatever lies outside of it fails to be read. */
export class IccBytes {
  private readonly view: DataView;

  constructor(bytes: DataView | Uint8Array) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  }

  get length(): number {
    return this.view.byteLength;
  }

  section(offset: number, length = this.length - offset): IccBytes {
    if (length < 0 || offset + length > this.length) throw new RangeError('ICC profile is cut off');
    return new IccBytes(new DataView(this.view.buffer, this.view.byteOffset + offset, length));
  }

  signature(offset: number): string {
    return String.fromCharCode(...[0, 1, 2, 3].map((index) => this.uint8(offset + index)));
  }

  uint8(offset: number): number {
    return this.view.getUint8(offset);
  }

  uint16(offset: number): number {
    return this.view.getUint16(offset);
  }

  uint32(offset: number): number {
    return this.view.getUint32(offset);
  }

  /** Signed numbers with 16 bits behind the point. */
  fixedNumbers(offset: number, count: number): number[] {
    return Array.from({ length: count }, (_, index) => this.view.getInt32(offset + 4 * index) / 65536);
  }

  /** Numbers of one or two bytes, as fractions of the largest. */
  fractions(offset: number, count: number, size: 1 | 2): Float64Array {
    const { view } = this.section(offset, count * size);
    const read = (index: number) =>
      size === 1 ? view.getUint8(index) / 255 : view.getUint16(2 * index) / 65535;
    return Float64Array.from({ length: count }, (_, index) => read(index));
  }
}
