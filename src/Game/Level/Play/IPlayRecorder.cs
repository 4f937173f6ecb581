namespace orvel.game;

/// <summary>Is told what happens in an attempt, so that it can be watched again.</summary>
public interface IPlayRecorder
{
    /// <summary>While it is off, nothing is recorded.</summary>
    bool active { get; set; }

    void StartTrackGamePlay(LevelModel level);

    /// <summary>The board has come to rest.</summary>
    void TrackGridState(GridModel? grid, LevelModel? level);

    void TrackExchangeOperation(int r1, int c1, int r2, int c2, bool success);

    void TrackUsePropOperation(PropsType type, int row, int col);

    void TrackShuffle();

    /// <summary>The attempt is over.</summary>
    void UploadGamePlayTrack(GameResult result);
}
