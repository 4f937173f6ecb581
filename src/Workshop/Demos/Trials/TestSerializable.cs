namespace orvel.game;

/// <summary>
/// Logs what a trial rule makes of pairs of combo codes, and then counts with four timers that run side by side.
/// </summary>
public sealed class TestSerializable : Component
{
    private int _count;

    public static SwapType GetSwapType(int one, int other) => (Math.Min(one, other), Math.Max(one, other)) switch
    {
        (-1, _) => SwapType.None,
        (2, < 32) => SwapType.Normal,
        var (small, large) => (SwapType)(small + (2 * large)),
    };

    protected override void OnFirstFrame()
    {
        Tell(">>>1: ", (-1, 2), (2, 2), (4, 2), (32, 2), (32, 2));
        Tell(">>>2: ", (2, 8), (8, 2), (8, 4), (32, 2), (2, 32));
        for (var seconds = 1; seconds <= 4; seconds++)
            CustomActionManager.RunActions(new KDelayTime(seconds), new VaxoCallFunc(() => Log.Info($"i is  {_count++}")));
    }

    private static void Tell(string head, params (int One, int Other)[] pairs) =>
        Log.Info(head + string.Join(", ", pairs.Select(pair => GetSwapType(pair.One, pair.Other))));
}
