namespace orvel.game;

/// <summary>Something to call when a progress from 0 to 1 is reached.</summary>
public sealed record FloatCallBack(float floatValue, Action callBack);
