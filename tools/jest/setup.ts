// Shared by all unit tests; runs before each test file.
