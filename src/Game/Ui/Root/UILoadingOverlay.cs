namespace orvel.game;

/// <summary>Keeps fingers from everything while a scene is loaded, without being seen.</summary>
public sealed class UILoadingOverlay : Component
{
    protected override void OnCreated()
    {
        Object.AddComponent(new Canvas { StandsAlone = true, SortingLayer = "UILoading" });
        Object.AddComponent<ModalOverlay>();
    }
}
