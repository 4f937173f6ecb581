namespace orvel.game;

/// <summary>Plays one animation on all skeletons below it, one after the other.</summary>
public sealed class SpineAnimOneByOne : Component
{
    private SkeletonRenderer[] _skeleAnims = [];

    public string animName { get; set; } = "";

    /// <summary>Seconds before the first one begins.</summary>
    public float delay { get; set; }

    /// <summary>Seconds from one to the next.</summary>
    public float deltaTime { get; set; }

    public float GetDuration(bool withDelay) => (withDelay ? delay : 0) + (_skeleAnims.Length * deltaTime);

    /// <param name="name">None for its own animation.</param>
    /// <param name="needAutoHide">True keeps each out of sight until its turn.</param>
    /// <param name="callBackWhenFinish">Told the animation's name when the last one is through.</param>
    public void PlayAnim(string? name, bool needAutoHide, Action<string>? callBackWhenFinish)
    {
        if (needAutoHide) Array.ForEach(_skeleAnims, skeleton => skeleton.Object.SetActive(false));
        if (!Object.IsActive) return;
        StopRoutines();
        StartRoutine(Play(string.IsNullOrEmpty(name) ? animName : name, callBackWhenFinish));
    }

    protected override void OnCreated() => _skeleAnims = [.. Object.GetComponentsInChildren<SkeletonRenderer>(true)];

    private IEnumerator<Wait?> Play(string name, Action<string>? finished)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var through = 0;
        foreach (var skeleton in _skeleAnims)
        {
            skeleton.Object.SetActive(true);
            skeleton.Enabled = true;
            skeleton.Play(name).Completed += _ =>
            {
                if (++through == _skeleAnims.Length) finished?.Invoke(name);
            };
            if (deltaTime > 0) yield return Wait.Seconds(deltaTime);
        }
    }
}
