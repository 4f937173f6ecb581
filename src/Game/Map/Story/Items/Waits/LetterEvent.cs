/*
 * Makes its own copy of the letter's template in the HUD layer, then hands it a new skeleton to
 * play; the base class holds the scene until the letter hides.
 */
namespace orvel.game;

/// <summary>Reads a letter out.</summary>
public sealed class LetterEvent : UIEvent<Letter>
{
    /// <summary>The skeleton whose animation "animation" shows it.</summary>
    public string skeleton { get; set; } = "story/letter";

    internal static IEnumerable<Texture> Art => ArtDelivery.TexturesIn(LetterTemplate.Pictures);

    protected override Letter? FindPanel() =>
        AssetUtility.LoadAsset(LetterTemplate.Path)
            ?.Copy(UIManager.Instance.GetHolderByType(UIHolderType.HUD)).GetComponent<Letter>();

    protected override void StartAction()
    {
        // Listens for the hiding before the animation starts, whose end hides the letter.
        base.StartAction();
        Panel!.Show(new SceneObject("anim").AddComponent(new SkeletonRenderer { Skeleton = skeleton }));
    }
}
