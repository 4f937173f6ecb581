namespace Stage;

/// <summary>All who are on the floor of a world and switched on.</summary>
internal sealed class Crowd
{
    public List<FloorBody> Bodies { get; } = [];

    public List<Walker> Walkers { get; } = [];
}
