// Only Android has home-screen widgets.
export {};
