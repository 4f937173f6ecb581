namespace Stage;

/// <summary>What plays on a skeleton: one animation a track, each with those that wait behind it.</summary>
internal sealed class SkeletonTracks(SkeletonRenderer owner)
{
    private readonly List<SkeletonPlay?> _current = [];
    private readonly List<SkeletonPlay> _lost = [];

    public int Count => _current.Count;

    public SkeletonPlay? this[int track] => track < _current.Count ? _current[track] : null;

    public SkeletonPlay Play(SkeletonAnimation? data, string name, bool loops, int track)
    {
        var play = new SkeletonPlay(name, data, track, loops);
        if (data == null) _lost.Add(play);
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
        last.NextAt = last.Through + pause;
        return play;
    }

    public bool IsAlone(int track) => _current.TrueForAll(play => play == null || play.Track == track);

    public void Clear(int track)
    {
        if (track < _current.Count) _current[track] = null;
    }

    public void Clear()
    {
        for (var i = 0; i < _current.Count; i++) _current[i] = null;
        _lost.Clear();
    }

    /// <summary>Runs the clocks and raises all notices that fall due. Handlers may play, queue and clear as they like.</summary>
    public void Advance(float seconds)
    {
        // An animation that the skeleton lacks is over at once, so that nobody waits for it for ever.
        for (var count = _lost.Count; count > 0 && _lost.Count > 0; count--)
        {
            var play = _lost[0];
            _lost.RemoveAt(0);
            owner.RaiseCompleted(play);
        }

        for (var track = 0; track < _current.Count; track++)
        {
            var rest = seconds;
            while (_current[track] is { } play && rest >= 0) rest = Advance(play, rest);
        }
    }

    /// <summary>
    /// Runs one play up to the end of its round, or to where the next one takes over. Returns the seconds that are left
    /// after that; below 0 when there are none.
    /// </summary>
    private float Advance(SkeletonPlay play, float seconds)
    {
        var from = play.Time;
        var wanted = from + (seconds * play.Speed);
        var to = Math.Min(wanted, play.RoundEnd);
        if (play.Next != null) to = Math.Min(to, Math.Max(from, play.NextAt));
        play.Run(to);

        RaiseEvents(play, from, to);
        if (_current[play.Track] == play && to >= play.RoundEnd)
        {
            play.EndRound();
            owner.RaiseCompleted(play);
        }

        if (_current[play.Track] != play) return -1;
        var left = to < wanted ? seconds - ((to - from) / play.Speed) : -1;
        if (play.Next is not { } next || to < play.NextAt) return left;
        Begin(next);
        return _current[play.Track] == next ? left : -1;
    }

    private void Begin(SkeletonPlay play)
    {
        while (_current.Count <= play.Track) _current.Add(null);
        owner.FlowOn();
        _current[play.Track] = play;
        if (play.Next != null) play.NextAt = play.Through + play.Pause;
        owner.RaiseStarted(play);
    }

    /// <summary>The very start of an animation belongs to the round that begins, its end to the one that ends.</summary>
    private void RaiseEvents(SkeletonPlay play, float from, float to)
    {
        if (to <= from) return;
        var start = play.RoundStart;
        foreach (var (time, name) in play.Data!.Events)
        {
            if (time == 0 ? from != start : start + time <= from || start + time > to) continue;
            owner.RaiseEvent(play, name);
            if (_current[play.Track] != play) return;
        }
    }
}
