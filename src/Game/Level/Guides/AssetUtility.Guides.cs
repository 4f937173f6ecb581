namespace orvel.game;

public static partial class AssetUtility
{
    /// <summary>The word that praises a good run.</summary>
    public static ComboAnim? CreateComboAnim() => InstantiatePrefab("Level/Grid/SpineCombo")?.GetComponent<ComboAnim>();
}
