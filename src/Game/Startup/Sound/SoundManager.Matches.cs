/*
 * Gives swaps, matches, collected targets and special pieces their sound effects. A cue picks a
 * clip name, either fixed, from a table or from the kind of the element, and PlaySound does the
 * rest: it finds the clip, respects the player's switch and limits how often the clip may start.
 * Cues that share a clip therefore also share its limit and its rising run.
 */
namespace orvel.game;

/// <content>Cues of swaps, matches, targets and special pieces.</content>
public sealed partial class SoundManager
{
    /// <summary>Animation skins of the words that praise a combo, with their voices.</summary>
    private static readonly Dictionary<string, string> COMBOS = new()
    {
        ["big_1"] = "VO-Luxurious",
        ["big_2"] = "VO-Gorgeous",
        ["middle_1"] = "VO-Outstanding",
        ["middle_2"] = "VO-Brilliant",
        ["middle_3"] = "VO-Magnificent",
        ["middle_4"] = "VO-Sensational",
        ["small_1"] = "VO-Fantastic",
        ["small_2"] = "VO-Excellent",
        ["small_3"] = "VO-Fancy",
        ["small_4"] = "VO-Great Job",
        ["small_5"] = "VO-Smashing",
    };

    /// <summary>
    /// In the order of the climb, since ElimElement takes the count less one as index. A count of 0
    /// or 1 gives the base tone, 3 gives "Match 2 Ver 2", and 9 or more stays on "Match 8 Ver 2".
    /// </summary>
    private static readonly string[] _matchSoundNames =
    [
        "Match Base Ver 1", "Match 1 Ver 2", "Match 2 Ver 2", "Match 3 Ver 2", "Match 4 Ver 2", "Match 5 Ver 2", "Match 6 Ver 2",
        "Match 7 Ver 2", "Match 8 Ver 2",
    ];

    public void SwapAction() { }

    public void SwapFail() => PlaySound("Swap Pieces Fail Ver 1");

    public void Shuffle() => PlaySound("Gameplay_Shuffle", 0.55f);

    /// <summary>A falling piece lands.</summary>
    public void MoveHit() => PlaySound("Match_Settle");

    /// <summary>The tone of a match: it climbs from the first to the ninth of a move.</summary>
    public void ElimElement(int count, float delay = 0) =>
        PlaySound(_matchSoundNames[Math.Clamp(count, 1, _matchSoundNames.Length) - 1]);

    public void Combo(string animSkinName)
    {
        // A skin without a voice in the table stays silent instead of failing.
        if (COMBOS.TryGetValue(animSkinName, out var voice)) PlaySound(voice);
    }

    public void TargetCompleted() => PlaySound("Target_Complete");

    /// <summary>
    /// Targets collected 0.2 seconds apart make a tune. In the usual run the fourth sounds 7
    /// semitones higher and 6 decibels softer than the first, and later ones get no softer.
    /// </summary>
    public void CollectElement() => PlaySound("Target_Collect");

    public void AddFiveStep() => PlaySound("Gameplay_AddMoves");

    /// <summary>
    /// The name comes from the element's kind, so a new kind needs no change here.
    /// </summary>
    public void PlayTapOnElementSound(ElementType type) => PlaySound(ElementKinds.Of(type).TapSound);

    /// <summary>
    /// Striped, square and cross bombs share this clip: two made in the same frame are heard once.
    /// </summary>
    public void CreateStripedBomb() => PlaySound("Powerup_Create");

    public void CreateSquareBomb() => PlaySound("Powerup_Create");

    public void CreateCrossBomb() => PlaySound("Powerup_Create");

    public void CreateColorBomb() => PlaySound("Powerup_Create_Rainbow");

    public void CreateQuadBomb() { }

    public void StripedBombExplode() => PlaySound("Powerup_LineBlaster");

    public void SquareBombExplode() => PlaySound("Powerup_SmallBomb");

    public void CrossBombExplode() => PlaySound("Powerup_Combo_CrossBlast");

    public void LargeBombExplode() => PlaySound("Powerup_LargeBomb");

    public void ExtraLargeBombExplode() => PlaySound("Powerup_ExtraLargeBomb");

    public void ColorBombExplode() => PlaySound("Rainbow Plus Match Anything");

    /// <summary>The steps of a colour bomb: "Combine", "StartTrail", "StartEliminate".</summary>
    public void RainbowBombBoomStep(string step)
    {
        // Names are compared exactly, and any other step plays nothing.
        switch (step)
        {
            case "Combine": PlaySound("Powerup_Rainbow_ColorTransformation"); break;
            case "StartTrail": PlaySound("Powerup_Rainbow_Lines"); break;
            case "StartEliminate": PlaySound("Powerup_Rainbow_Explosion"); break;
        }
    }

    public void ColorBombExplodeOther() { }

    public void QuadBombExplode() { }

    public void SquareSquareBombExplode() { }

    public void SquareStripedBombExplode() => PlaySound("Powerup_Combo_WideCrossBlast");

    public void ColorColorBombExplode() => PlaySound("Powerup_DoubleRainbow");

    public void LinePlusSmallCombo() => PlaySound("Match 4 Line Plus Match 4 Bomb");

    /// <summary>
    /// The same clip as ExtraLargeBombExplode, so if both are called for one blast, only the first
    /// is heard.
    /// </summary>
    public void LargePlusLargeCombo() => PlaySound("Powerup_ExtraLargeBomb");

    public void LargePlusSmallCombo() => PlaySound("L and T Plus Match 4 Bomb Ver 1");

    public void QuadSquareBombExplode() { }

    public void UsePropSpoon() => PlaySound("Gameplay_SpoonHit");

    public void UsePropColorBomb() { }
}
