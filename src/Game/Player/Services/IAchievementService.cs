namespace orvel.game;

/// <summary>Whoever keeps a player's achievements.</summary>
public interface IAchievementService
{
    bool IsSignedIn { get; }

    void SignIn(Action<bool> done);

    /// <summary>Answers with every achievement that it knows, and whether it is completed.</summary>
    void Load(Action<IReadOnlyDictionary<string, bool>> loaded);

    void Report(string id, double percent);

    void Show();
}
