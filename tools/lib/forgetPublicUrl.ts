// For commands that start services of their own: they must not ask those that this shell runs under a chosen name.
delete process.env.SERVICES_PUBLIC_URL;
