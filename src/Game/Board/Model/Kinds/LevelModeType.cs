/*
 * Tags a level by its goals; CollectItems is 0, so an empty LevelModeInfo reports it too.
 */
namespace orvel.game;

/// <summary>What a level is about.</summary>
public enum LevelModeType
{
    CollectItems = 0,
    ExitMusicNote = 1,
    SprawlJam = 2,
    ReachLollipop = 3,
    FindTreasure = 4,
    FindMice = 5,
    FindAntique = 6,
    FindEnvelope = 7,
    DoorAndKey = 8,
    CollectCuckooClock = 9,
    RedCarpet = 10,
    ToyTrain = 11,
}
