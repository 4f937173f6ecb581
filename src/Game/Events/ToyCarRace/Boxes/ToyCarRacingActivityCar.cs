/*
 * Moves one car along its lane and makes the road roll beneath it. Show sets the lane up and must
 * come first, since StartRace relies on the race and the target it stores; StartRace then picks
 * the drive, and OnUpdate rolls the road once the race has started. The race model carries the
 * state between two showings: carPoses holds the last place of each car, and isMainUIRaceStarted
 * tells the first start from a later visit.
 */
namespace orvel.game;

/// <summary>
/// One lane of the race screen. The car drives from where it was last seen to its new place, while the road rolls by.
/// </summary>
public sealed class ToyCarRacingActivityCar : Component
{
    public const float TrackLength = 1440;

    // Canvas units a second.
    private const float TrackSpeed = 300;
    private const float StartRaceCarSpeed = 430;
    private const float NormalCarSpeed = 60;
    private const float FastCarSpeed = 160;

    /// <summary>
    /// How far past its target a boosted car shoots before it falls back to it.
    /// </summary>
    private const float BoostOvershoot = 150;

    /// <summary>Seconds before the arrival at which the score pops up.</summary>
    private const float BubbleLead = 0.1f;

    private ToyCarRacingActivityUserModel _userModel = null!;
    private float _target;
    /// <summary>
    /// Taken from the model in Show and turned on by StartRace; while it is false, OnUpdate leaves
    /// the road still.
    /// </summary>
    private bool _isRaceStarted;

    public required int id { get; init; }

    /// <summary>What moves: the car with its bubble and its boost.</summary>
    public required SceneObject mover { get; init; }

    public required SkeletonRenderer car { get; init; }

    public required SkeletonRenderer bubble { get; init; }

    public required SkeletonRenderer gas { get; init; }

    public required Label scoreLabel { get; init; }

    public required SceneObject selectedTrack { get; init; }

    public required SceneObject trackLine { get; init; }

    public required SceneObject trackLine_1 { get; init; }

    public required SceneObject startLine { get; init; }

    public required SceneObject selectedStartLine { get; init; }

    private bool IsPlayers => _userModel.carId == id;

    public void Show(ToyCarRacingActivityUserModel race, int score, float targetPos)
    {
        _userModel = race;
        _target = targetPos;
        _isRaceStarted = race.isMainUIRaceStarted;
        gas.Object.SetActive(false);
        selectedTrack.SetActive(IsPlayers);
        selectedStartLine.SetActive(!_isRaceStarted && IsPlayers);
        startLine.SetActive(!_isRaceStarted && !IsPlayers);
        scoreLabel.Text = StringUtil.FormatNum(score);
        car.Play(_isRaceStarted ? "go" : "still", true);
        bubble.Play("still");
        bubble.Object.SetActive(_isRaceStarted);
        mover.LocalPosition = At(_isRaceStarted ? race.carPoses[id - 1] : 0);
        // Written only after the old place has been read above, so that the next showing begins
        // where this one is meant to end. Ids count from 1, the array from 0.
        race.carPoses[id - 1] = targetPos;
    }

    public void StartRace()
    {
        _isRaceStarted = true;
        car.Play("go", true);
        var from = mover.LocalPosition.X;
        var isBoosted = IsPlayers && _userModel.score > _userModel.lastMainUIShowScore;
        if (isBoosted)
        {
            gas.Object.SetActive(true);
            gas.Play("in");
            gas.Queue("still", true);
        }

        var endBoost = new VaxoCallFunc(() => gas.Object.SetActive(false));
        // The model's flag still marks a first start here, because the race screen sets it only
        // after StartRace has run for all cars. From 0 to 650 at 430 a second takes about 1.51
        // seconds, so the bubble pops at about 1.41.
        if (!_userModel.isMainUIRaceStarted)
        {
            var drive = Drive(from, _target, StartRaceCarSpeed);
            mover.RunActions(drive, endBoost);
            if (drive.Duration > BubbleLead) After(drive.Duration - BubbleLead, PopBubble);
            else PopBubble();
        }
        else if (isBoosted)
        {
            // From 350 with a target of 500, it runs to 650 in about 1.9 seconds, then drops back
            // the 150 in 2.5.
            mover.RunActions(Drive(from, _target + BoostOvershoot, FastCarSpeed),
                Drive(_target + BoostOvershoot, _target, NormalCarSpeed), endBoost);
        }
        else if (!IsPlayers && from != _target)
        {
            mover.RunActions(Drive(from, _target, NormalCarSpeed));
        }
    }

    protected override void OnUpdate(float delta)
    {
        if (!_isRaceStarted) return;
        var step = new Vector3(-TrackSpeed * delta, 0, 0);
        // The start line rolls off with the road only while its X is above 0, so it comes to rest
        // at 0 or just past it.
        if ((IsPlayers ? selectedStartLine : startLine) is { ActiveSelf: true, LocalPosition.X: > 0 } line)
        {
            line.LocalPosition += step;
        }

        trackLine.LocalPosition += step;
        trackLine_1.LocalPosition += step;
        // A piece that has gone a full length to the left, 4.8 seconds of rolling, is set behind
        // the other one. Measuring from the other piece keeps them exactly one length apart,
        // however far a long frame has overshot.
        if (trackLine.LocalPosition.X <= -TrackLength)
        {
            trackLine.LocalPosition = trackLine_1.LocalPosition + new Vector3(TrackLength, 0, 0);
        }
        else if (trackLine_1.LocalPosition.X <= -TrackLength)
        {
            trackLine_1.LocalPosition = trackLine.LocalPosition + new Vector3(TrackLength, 0, 0);
        }
    }

    private Vector3 At(float x) => mover.LocalPosition with { X = x };

    private KKMoveTo Drive(float from, float to, float speed) => new(Math.Abs(to - from) / speed, At(to));

    private void PopBubble()
    {
        bubble.Object.SetActive(true);
        bubble.Play("strike");
    }
}
