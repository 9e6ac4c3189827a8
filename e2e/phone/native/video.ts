// A player that loads any film while the phone is online, and shows nothing.
import { SharedObject } from '../engine/emitter';
import type { Play } from '../engine/modules';
import { Network } from './network';

export const play: Play = ({ device, realm }) => {
  class VideoPlayer extends SharedObject {
    status = 'loading';
    playing = false;
    #wanted = false;

    constructor() {
      super();
      realm.later(() => this.#load());
    }
    play() {
      this.#wanted = true;
      realm.later(() => this.#follow());
    }
    pause() {
      this.#wanted = false;
      realm.later(() => this.#follow());
    }
    replay() {}
    async replaceAsync() {
      this.#load();
    }
    #load() {
      this.status = device.use(Network).online ? 'readyToPlay' : 'error';
      this.emit('statusChange', { status: this.status });
      this.#follow();
    }
    #follow() {
      this.playing = this.#wanted && this.status === 'readyToPlay';
      this.emit('playingChange', { isPlaying: this.playing });
    }
  }
  return { expo: { ExpoVideo: { VideoPlayer } } };
};
