import { Component } from '@engine';

/** Buildings, decorations, and all who stand and walk in the town. Whoever is lower on the map stands in front. */
export class EntityLayer extends Component {}
