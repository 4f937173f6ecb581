namespace orvel.game;

public static class ElimSourceExtension
{
    /// <summary>Whether the set shares any flag with the other.</summary>
    public static bool Has(this ElimSource source, ElimSource flag) => (source & flag) != 0;
}
