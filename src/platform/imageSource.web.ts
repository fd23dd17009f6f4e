/*
 * Gives an image without headers its own address, and one with headers a local address made from
 * the fetched bytes. Until those arrive the address is empty. Each local address is given back
 * when the picture changes or its element goes.
 */
import { useEffect, useState } from 'react';
import type { ProtectedImage } from './imageSource.types';

const load = async (uri: string, headers: Record<string, string>, signal: AbortSignal) => {
  const reply = await fetch(uri, { headers, signal });
  if (!reply.ok) throw new Error(`Картинка не загружена. Status code: ${reply.status}`);
  return URL.createObjectURL(await reply.blob());
};

/** A browser's image element sends no headers: such a picture is fetched before it is shown. */
export const useImageSource = ({ uri = '', headers = {} }: ProtectedImage): ProtectedImage => {
  const [fetched, setFetched] = useState({ of: '', address: '' });
  // Compared as text: a new object with the same headers starts no new fetch.
  const secrets = JSON.stringify(headers);
  const isProtected = secrets !== '{}';
  useEffect(() => {
    if (!isProtected || !uri) return;
    const loading = new AbortController();
    let address = '';
    load(uri, JSON.parse(secrets), loading.signal)
      .then((loaded) => {
        address = loaded;
        // The cleanup has already run with an empty address, so this one must be given back here.
        if (loading.signal.aborted) URL.revokeObjectURL(address);
        else setFetched({ of: uri, address });
      })
      .catch((error) => loading.signal.aborted || console.warn(error));
    return () => {
      loading.abort();
      URL.revokeObjectURL(address);
    };
  }, [uri, secrets, isProtected]);
  if (!isProtected) return { uri };
  // Right after a change of `uri` the state still holds the former picture.
  return { uri: fetched.of === uri ? fetched.address : '' };
};
