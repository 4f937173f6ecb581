namespace Stage;

/// <summary>What plays on a skeleton: one animation a track, each with those that wait behind it.</summary>
internal sealed class SkeletonTracks(SkeletonRenderer owner)
{
    private readonly List<SkeletonPlay?> current = [];
    private readonly List<SkeletonPlay> lost = [];

    public bool IsEmpty => current.TrueForAll(static play => play == null);

    public int Count => current.Count;

    public SkeletonPlay? this[int track] => track < current.Count ? current[track] : null;

    public SkeletonPlay Play(SkeletonAnimation? data, string name, bool loops, int track)
    {
        var play = new SkeletonPlay(name, data, track, loops);
        if (data == null) lost.Add(play);
        else Begin(play);
        return play;
    }

    public SkeletonPlay Queue(SkeletonAnimation? data, string name, bool loops, float pause, int track)
    {
        if (this[track] is not { } last || data == null) return Play(data, name, loops, track);
        while (last.Next != null) last = last.Next;
        var play = new SkeletonPlay(name, data, track, loops);
        last.Next = play;
        last.Pause = pause;
        last.NextAt = EndAfter(last, last.Time) + pause;
        return play;
    }

    public void Clear(int track)
    {
        if (track < current.Count) current[track] = null;
    }

    public void Clear()
    {
        for (var i = 0; i < current.Count; i++) current[i] = null;
        lost.Clear();
    }

    /// <summary>Runs the clocks and raises all notices that fall due. Handlers may play, queue and clear as they like.</summary>
    public void Advance(float seconds)
    {
        // An animation that the skeleton lacks is over at once, so that nobody waits for it for ever.
        for (var count = lost.Count; count > 0 && lost.Count > 0; count--)
        {
            var play = lost[0];
            lost.RemoveAt(0);
            owner.RaiseCompleted(play);
        }

        for (var track = 0; track < current.Count; track++)
        {
            var rest = seconds;
            while (current[track] is { } play && rest >= 0) rest = Advance(play, rest);
        }
    }

    private static float EndAfter(SkeletonPlay play, float time)
    {
        if (!play.Loops || play.Length == 0) return Math.Max(play.Length, time);
        return (MathF.Floor(time / play.Length) + 1) * play.Length;
    }

    /// <summary>Returns the seconds left for the play that took over; below 0 when there are none.</summary>
    private float Advance(SkeletonPlay play, float seconds)
    {
        var from = play.Time;
        var to = from + (seconds * play.Speed);
        var isLast = play.Next == null || to < play.NextAt;
        if (!isLast) to = Math.Max(from, play.NextAt);
        play.Time = to;

        RaiseEvents(play, from, to);
        if (current[play.Track] != play) return -1;
        RaiseCompletions(play, from, to);
        if (current[play.Track] != play || isLast || play.Next is not { } next) return -1;

        var left = play.Speed > 0 ? seconds - ((to - from) / play.Speed) : 0;
        Begin(next);
        return current[play.Track] == next ? Math.Max(0, left) : -1;
    }

    private void Begin(SkeletonPlay play)
    {
        while (current.Count <= play.Track) current.Add(null);
        owner.KeepPoseForMix();
        current[play.Track] = play;
        if (play.Next != null) play.NextAt = EndAfter(play, play.Time) + play.Pause;
        owner.RaiseStarted(play);
    }

    private void RaiseEvents(SkeletonPlay play, float from, float to)
    {
        var events = play.Data!.Events;
        if (events.Length == 0 || to <= from) return;
        var length = play.Length;
        var lap = play.Loops && length > 0 ? MathF.Floor(from / length) * length : 0;
        do
        {
            foreach (var (time, name) in events)
            {
                // The very start counts to the lap that begins, the end to the one that ends.
                var at = lap + time;
                if ((at > from || (at == from && time == 0)) && (at < to || (at == to && time > 0))) owner.RaiseEvent(play, name);
                if (current[play.Track] != play) return;
            }

            lap += length;
        }
        while (play.Loops && length > 0 && lap < to);
    }

    private void RaiseCompletions(SkeletonPlay play, float from, float to)
    {
        var length = play.Length;
        if (!play.Loops || length == 0)
        {
            if (!play.HasCompleted && to >= length) owner.RaiseCompleted(play);
            return;
        }

        for (var laps = MathF.Floor(to / length) - MathF.Floor(from / length); laps > 0 && current[play.Track] == play; laps--)
            owner.RaiseCompleted(play);
    }
}
