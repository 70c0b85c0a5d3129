import { Platform } from '../../hosts/Platform';

/** A switch as a number, whatever the server sent. */
export const switched = (key: string) => Number(Platform.instance.server.getSwitchNumberFiled(key)) || 0;
