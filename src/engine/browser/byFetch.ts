import type { HttpCarrier } from '../device/http';

/** Sends through the browser. An answer that is cut off rejects, as one that never comes does. */
export const byFetch: HttpCarrier = async ({ method, address, headers, body, bytes }) => {
  const answer = await fetch(address, { method, headers, body });
  if (!bytes) return { status: answer.status, text: await answer.text() };
  return { status: answer.status, text: '', bytes: new Uint8Array(await answer.arrayBuffer()) };
};
