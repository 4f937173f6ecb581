namespace orvel.game;

/// <summary>Hands its scene's canvas to the interface root, which lays boxes and bars out in it.</summary>
public sealed class UIManagerSetCanvas : Component
{
    public Canvas? rootNode_ { get; set; }

    protected override void OnFirstFrame()
    {
        if (rootNode_.Exists()) UIManager.Instance.SetCanvas(rootNode_);
    }
}
