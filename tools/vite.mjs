// Vite would warn at each start that it can't load our settings without bundling them first. Node 20 can't do that at all.
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true'
const program = '../node_modules/vite/bin/vite.js'
await import(program)
