/*
 * Lets a timeline drive the toy car track: when the item is triggered, Trigger finds the live map
 * controller and turns act into calls on its ring, podium and cars. Without a controller nothing
 * happens and no error is raised. Only the leaving takes its length from the item's Duration.
 */
namespace orvel.game;

/// <summary>An item of scenes: the track or its cars do something.</summary>
public sealed class ToyCarTrackEvent : TimelineItem
{
    /// <summary>Stunts play over the lap, which goes on beneath them.</summary>
    private const int StuntTrack = 1;

    public enum Act
    {
        Arrive,
        Start,
        Leap,
        Bounce,
        Cheer,
        Leave,
    }

    public Act act { get; set; }

    public override void Trigger()
    {
        if (ToyCarRacingActivityMapController.Instance is not { } track) return;
        switch (act)
        {
            case Act.Arrive:
                foreach (var part in (SkeletonRenderer[])[track.ring, track.podium])
                {
                    part.Play("in");
                    part.Queue("still", true);
                }

                break;
            case Act.Start:
                track.InitCarAnim();
                break;
            case Act.Leap or Act.Bounce:
                track._flyCarAnim.Play(act == Act.Leap ? "leap" : "bounce", false, StuntTrack);
                break;
            case Act.Cheer:
                track.podium.Play("cheer");
                foreach (var car in track._carAnims) car.Play("bounce", false, StuntTrack);
                break;
            case Act.Leave:
                // The track shrinks to a thousandth of its width and height; nothing here hides or
                // destroys it afterwards.
                track.Object.RunActions(new KKEaseBackIn(new KKScaleTo(Duration, 0.001f, 0.001f, 1)));
                break;
        }
    }
}
