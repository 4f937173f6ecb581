namespace orvel.game;

/// <summary>The end of the race: the first three cars on their steps, and what has become of the player's.</summary>
[Box(ToyCarRacingActivityController.Folder + "ToyCarRacing_Finish")]
public sealed class ToyCarRacingActivityFinishUI() : ActivityBox(ActivityType.ToyCarEvent)
{
    private const float AboveCar = 168;

    public required Label standing { get; init; }

    /// <summary>From the first place to the last, as are the scores.</summary>
    public required SkeletonRenderer[] cars { get; init; }

    public required Label[] scores { get; init; }

    /// <summary>Hovers over the player's car.</summary>
    public required Image myHeadIcon { get; init; }

    public required SceneObject confetti { get; init; }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var finish = (IReadOnlyList<ToyCarRacingActivityUserModel.Finisher>)AnimInfo!.data!;
        foreach (var (i, car) in finish.Index())
        {
            cars[i].Skin = $"{car.CarId}";
            cars[i].Play(i == 0 || car.IsPlayer ? "go" : "still", true);
            scores[i].Text = StringUtil.FormatNum(car.Score);
            if (!car.IsPlayer) continue;
            scores[i].Color = HouseStyle.Strong;
            myHeadIcon.Object.LocalPosition = cars[i].Object.LocalPosition + new Vector3(0, AboveCar, 0);
            standing.Text = RaceParts.TellResult(i + 1, i < RaceParts.Medals);
            confetti.SetActive(i < RaceParts.Medals);
        }
    }
}
