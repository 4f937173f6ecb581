namespace orvel.game;

/// <summary>Sub type of a music note.</summary>
public enum MusicNoteType
{
    None = 0,
    SixteenthNote = 1,
    EighthNote = 2,
    GClef = 3,
}
