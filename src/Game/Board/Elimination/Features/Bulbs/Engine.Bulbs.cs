namespace orvel.game;

/// <summary>Bulbs and the roads that bring them power.</summary>
public sealed partial class Engine
{
    private readonly Dictionary<GridModel, LightRoads> _lightRoads = [];

    public LightRoads lightRoads => _lightRoads[grid];

    public void CheckRoadLight() => lightRoads.CheckRoadLight();
}
