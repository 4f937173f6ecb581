namespace Stage;

/// <summary>A scene on its way. Held back, it stops at 0.9 until it may be activated.</summary>
public sealed class SceneLoad : Wait
{
    internal SceneLoad(string name, bool isAdditive, IEnumerator<float>? preparation)
    {
        Name = name;
        IsAdditive = isAdditive;
        Preparation = preparation;
    }

    public string Name { get; }

    public float Progress { get; internal set; }

    public bool AllowActivation { get; set; } = true;

    public bool IsDone { get; internal set; }

    public override bool IsOver => IsDone;

    internal bool IsAdditive { get; }

    internal IEnumerator<float>? Preparation { get; }
}
