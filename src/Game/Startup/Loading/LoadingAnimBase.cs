namespace orvel.game;

/// <summary>A curtain that closes over a scene and opens over the next one.</summary>
public abstract class LoadingAnimBase : Component
{
    /// <summary>The pictures on the closed curtain; the first is the big one.</summary>
    public SkeletonRenderer[] MidPic { get; set; } = [];

    public virtual LoadingAnimType LoadingType => LoadingAnimType.LoadingAnim;

    protected Action? FoldingCallback { get; private set; }

    protected Action? UnfoldingCallback { get; private set; }

    /// <summary>Says whom to call when it has closed, and whom when it has opened.</summary>
    public virtual void SetCallback(Action foldingCallback, Action unfoldingCallback)
    {
        FoldingCallback = foldingCallback;
        UnfoldingCallback = unfoldingCallback;
    }

    /// <summary>How many styles it has. The first one is never worn.</summary>
    public virtual int GetSkinCount() => 1;

    /// <summary>Puts a style on, any where the index is negative. False where it has no such style.</summary>
    public virtual bool SetSkin(int skinIndex) => true;

    /// <summary>Closes or opens it.</summary>
    public abstract void Play(bool isFolding);
}
