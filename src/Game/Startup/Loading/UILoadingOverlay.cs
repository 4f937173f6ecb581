namespace orvel.game;

/// <summary>Fills its parent unseen and keeps every finger from what lies below the curtains.</summary>
public sealed class UILoadingOverlay : Component, IUsesUiRect
{
    public const string Layer = "UILoading";

    protected override void OnCreated() => Object.GetOrAddComponent<ModalOverlay>();
}
