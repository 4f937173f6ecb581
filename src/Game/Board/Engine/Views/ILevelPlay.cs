namespace orvel.game;

/// <summary>
/// What the engine asks of the level that is being played: where it stands, its statistics, and the notices it takes.
/// </summary>
public interface ILevelPlay
{
    /// <summary>Where the attempt stands. A board without a level is being played.</summary>
    LevelPlayStep PlayStep => LevelPlayStep.Playing;

    /// <summary>A tutorial is showing.</summary>
    bool inTutor => false;

    /// <summary>Alarm clocks may run out. Otherwise they stop at the last move.</summary>
    bool clocksRunOut => true;

    /// <summary>Special pieces that go off in the bonus phase bring coins.</summary>
    bool PaysCoins => true;

    /// <summary>A combo announcement that a developer wants to see after every move.</summary>
    string? comboAnim => null;

    /// <summary>Shows a combo announcement and gives its length in seconds.</summary>
    float ShowCombAnim(string name) => 0;

    void HideSelectAnim()
    {
    }

    /// <summary>An alarm clock has run out: the level is lost.</summary>
    void OnClockTimeUp()
    {
    }

    /// <summary>A freed or caught collection flies to its target.</summary>
    void PlayCollectionAnim(CollectionModel collection)
    {
    }

    void OnCollectElementForCarEvent(ElementModel element, float delayTime)
    {
    }

    /// <summary>Shows the coin counter of the bonus phase, starting at so many coins.</summary>
    void ShowCashReward(int baseGold)
    {
    }

    void AddScore(int score)
    {
    }

    void AddCash(int cash)
    {
    }

    /// <summary>Two colour bombs were swapped: there is an achievement for it.</summary>
    void OnTwoColorBombsSwapped()
    {
    }

    /// <summary>Records the board for the play recorder at the end of a move.</summary>
    void TrackGridState()
    {
    }

    void TrackShuffle()
    {
    }
}
