namespace orvel.game;

/// <content>The arrow and the hand.</content>
public sealed partial class tutoBtn
{
    public const float MOVE_TIME = 0.7f;
    public const float SHOW_HAND_TIME = 0.4f;
    public const float HIDE_HAND_TIME = 0.6f;
    public const float BIGGER_SCALE = 100;
    public const float BACK_SCALE = 72;
    public const float STAY_TIME = 0.2f;
    public const float STAY_2_TIME = 0.05f;

    /// <summary>Stands on what it points at; its child is the picture.</summary>
    public required SceneObject Arrow { get; init; }

    public required SceneObject Hand { get; init; }

    /// <summary>0 hides the arrow, 2 points left, 3 up, 4 right; any other number leaves it turned as it was.</summary>
    public void SetArrowDir(int dirID)
    {
        var sign = Arrow.Children[0];
        sign.StopAllActions();
        Arrow.SetActive(dirID != 0);
        if (dirID == 0) return;
        var distance = Mask.unmaskedObj switch
        {
            TOTUR_UNMASKED_OBJECT.Targets => 250,
            TOTUR_UNMASKED_OBJECT.Moves => 120,
            _ => 110,
        };
        sign.LocalPosition = new(0, distance, 0);
        sign.RepeatForever(new KKMoveBy(0.4f, new(0, 20, 0)), new KKMoveBy(0.6f, new(0, -20, 0)));
        Arrow.LocalAngle = dirID switch { 2 => -90, 3 => 180, 4 => 90, _ => Arrow.LocalAngle };
    }

    public void SetHandVis(bool isVis)
    {
        if (!isVis) Hand.StopAllActions();
        Hand.SetActive(isVis);
    }

    /// <summary>Shows over and over how one piece is dragged to another. Both places are in the world.</summary>
    public void StartHandMove(Vector3 startPos, Vector3 endPos)
    {
        var depth = Hand.LocalPosition.Z;
        var start = Object.WorldToLocal(startPos) with { Z = depth };
        var end = Object.WorldToLocal(endPos) with { Z = depth };
        Hand.LocalPosition = start;
        Hand.setOpacity(0);
        Hand.StopAllActions();
        Hand.RepeatForever(
            Scale(0, BIGGER_SCALE),
            new KKSpawn(new KKFadeIn(SHOW_HAND_TIME), Scale(SHOW_HAND_TIME, BACK_SCALE)),
            new KDelayTime(STAY_TIME),
            new KKEaseInOut(new KKMoveTo(MOVE_TIME, end), 3),
            new KDelayTime(STAY_2_TIME),
            new KKSpawn(new KKFadeOut(HIDE_HAND_TIME), Scale(HIDE_HAND_TIME, BIGGER_SCALE),
                new KKMoveBy(HIDE_HAND_TIME, new(50, -50, 0))),
            new KKPlace(start),
            new KDelayTime(0.4f));
    }

    private static KKScaleTo Scale(float seconds, float scale) => new(seconds, scale, scale, 1);
}
