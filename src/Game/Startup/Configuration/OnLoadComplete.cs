namespace orvel.game;

/// <summary>Hears that every table is initialised.</summary>
public delegate void OnLoadComplete();
