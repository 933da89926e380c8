/** In a build, modules of packages have lower numbers, the app's own have this one and higher. */
exports.FIRST_OWN_MODULE = 10_000;
