// The package's other half needs a browser or a phone.
export { connect } from 'mqtt/index';
