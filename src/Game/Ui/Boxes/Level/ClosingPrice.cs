namespace orvel.game;

/// <summary>The line on the offer of moves that warns of the life. It stays away where no life is at stake.</summary>
public sealed class ClosingPrice : Component
{
    protected override void OnFirstFrame() => Object.SetActive(LevelController.Current is { LeavingCostsLife: true });
}
