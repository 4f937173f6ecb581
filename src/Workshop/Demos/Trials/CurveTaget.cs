namespace orvel.game;

/// <summary>
/// Sends copies of a thing along two flights, to a target and to its mirror image in turn. No lesson holds it up.
/// </summary>
public sealed class CurveTaget : Component
{
    public required SceneObject perfabs { get; init; }

    public required SceneObject holder { get; init; }

    public required SceneObject tar { get; init; }

    public int aaaaa { get; private set; }

    public void Play()
    {
        aaaaa = (aaaaa + 1) % 4;
        var thing = perfabs.Copy(new SceneObject("Flight", holder));
        thing.SetActive(true);
        if (AssetUtility.CreateCurveTemplate(aaaaa < 2 ? "PropFly1" : "PropFly2") is not { } flight) return;
        var way = (tar.Position * (aaaaa % 2 == 1 ? -1 : 1)) - thing.Position;
        flight.target = thing;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        flight.isExecute = true;
    }

    protected override void OnUpdate(float delta) => TutorManager.Instance.TutoDone();
}
