/** Does nothing. As a class it makes objects that do nothing either, whatever they are asked for. */
function nothing() {}

const listen = () => ({ remove() {} });

/** Stands for native code that nobody needs to imitate: gives the known answers, and `nothing` for other names. */
export const answering = <Known extends object>(known: Known): Known =>
  new Proxy(known, {
    get(target, name) {
      // Were there a `then`, awaiting this object would never end.
      if (name in target || typeof name === 'symbol' || name === 'then') return Reflect.get(target, name);
      return name === 'addListener' ? listen : nothing;
    },
  });

nothing.prototype = answering({});

/** What classes of native code extend here. */
export const NativeObject = nothing as unknown as new () => object;
