namespace orvel.game;

/// <summary>
/// Water that people can wade and swim in. Its object lies on the surface, and has a <see cref="FloorTrigger"/>.
/// </summary>
public sealed class WaterTrigger : Component
{
    /// <summary>World units, where an area's file says nothing: it reaches the ankles.</summary>
    private const float Shallow = 0.12f;

    /// <summary>In an area's file water is [x, z, width, depth], and perhaps how many metres it stands above the floor.</summary>
    public static void Build(SceneObject root, AreaPlan area, DataNode water)
    {
        if (water.Items is not [_, _, var width, var depth, ..]) throw water.Error("Write water as [x, z, width, depth].");
        var size = new Vector2(width.Number, depth.Number);
        root.LocalPosition =
            HomePlan.ToWorld(area.PlaceOf(water) + (size / 2))
                + (Ground.Up * (water.Items.ElementAtOrDefault(4)?.Number * Ground.Metre ?? Shallow));

        // It takes feet to make rings, and not a shoulder over the edge.
        root.AddComponent(new FloorTrigger { Size = size, Radius = 0.01f - FloorBody.UsualRadius });
        root.AddComponent<WaterTrigger>();
    }

    protected override void OnCreated()
    {
        var volume = GetComponent<FloorTrigger>()!;
        volume.Stayed += Splash;
        volume.Left += static body => body.OrNull()?.GetComponent<MapCharactorObject>()?.SetWaterEffectVisiable(false);
    }

    private void Splash(FloorBody body)
    {
        if (body.GetComponent<MapCharactorObject>() is not { } person) return;
        person.SetWaterEffectVisiable(true);
        person.SetWaterEffectHeight(Ground.FromWorld(Object.Position).Y);
    }
}
