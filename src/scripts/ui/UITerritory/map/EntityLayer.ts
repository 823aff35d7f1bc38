import { Component } from '@engine';

/** The layer of buildings, decorations and figures in the town. What is lower on the map stands in front. */
export class EntityLayer extends Component {}
