namespace OrvelCore;

/// <summary>What the shell's windows let be heard. The sound manager makes itself known with <c>World.SetSingle&lt;IWindowSounds&gt;</c>.</summary>
public interface IWindowSounds
{
    public static IWindowSounds Current => World.Current.TryGetSingle<IWindowSounds>(out var sounds) ? sounds : World.Current.Single<Silence>();

    /// <summary>Music that plays on and on, until other music comes.</summary>
    void PlayBGMusic(string name)
    {
    }

    void GainCoins()
    {
    }

    void AddFiveStep()
    {
    }

    /// <summary>A short tune for the player who goes on, then the level's music again.</summary>
    void PlayLevelContinue()
    {
    }

    private sealed class Silence : IWindowSounds;
}
