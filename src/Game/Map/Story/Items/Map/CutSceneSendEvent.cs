namespace orvel.game;

/// <summary>The events that a scene can raise, by their names.</summary>
public enum CutSceneSendEvent
{
    CutSceneEvent_None,
    CutSceneEvent_RefreshWishingTree,
}
