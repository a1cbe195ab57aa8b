// Preloaded into children: the channel to the server breaks however the server ends, a kill included.
process.on('disconnect', () => process.exit());
