/*
 * Records a style as the player's own and current one, then dresses the things that the style
 * lists. The base class runs Give at most once, but Show on every Trigger.
 */
namespace orvel.game;

/// <summary>Gives the player a style, and puts it into the room.</summary>
public sealed class SetSkinEvent : LastingItem
{
    public string _skinId { get; set; } = "";

    public int _index { get; set; }

    /// <summary>
    /// The key joins both parts: _skinId "sofa" with _index 2 looks up "sofa_2".
    /// </summary>
    private SkinItem? Skin => SkinConfig.Current.GetItem($"{_skinId}_{_index}");

    public override void Initialize()
    {
        if (Skin == null) GameDebug.LogError($"[SetSkinEvent] {Timeline.Object.Name}: there is no style {_skinId}_{_index}.");
    }

    protected override void Give(UserModel user)
    {
        if (Skin == null) return;
        var status = user.GetSkinStatus(_skinId);
        status.GotSkin(_index, TrackGotSource.Cutscene, false);
        status.CurrSkin = _index;
    }

    protected override void Show()
    {
        // Ids for which the map has no thing are passed over.
        foreach (var thing in (Skin?.objs ?? [])
            .Select(id => MapManager.Current?.GetMapEnviromentObject(id)).OfType<MapEnviromentObject>())
        {
            thing.SetSkin(_index);
            thing.PlayChangeSkinAnim();
        }
    }
}
