/*
 * Fills the album's grid each time the tab is shown, from the cards in CharacterInfoConfig and the
 * player's CharacterInfoUserModel. Heads are kept between visits and given their characters anew.
 */
namespace orvel.game;

/// <summary>The tab with everybody's head: first those whom the player has met.</summary>
public sealed class MapUICharacterInfo() : MapUIBase(BrumeEnvStatus.CharacterInfo)
{
    public required SceneObject headTemplate { get; init; }

    public required UiRect headParent { get; init; }

    public required SlidingCard card { get; init; }

    public required CanvasGroupFade fade { get; init; }

    public override void Show()
    {
        base.Show();
        fade.FadeInAnim(null);
        card.SlideIn(0, 0);

        // Scrolls back to the start of the list.
        headParent.AnchoredPosition = default;
        var album = CharacterInfoUserModel.Current;
        var people = CharacterInfoConfig.Current.characterList;
        (bool, int) Rank(CharacterInfoItem item) => (album.GetCharacterById(item.characterId) == null, item.screenIndex);
        // False sorts before true, so those who have been met lead, and screenIndex keeps the
        // order of the sheet within both groups.
        people.Sort((a, b) => Rank(a).CompareTo(Rank(b)));
        for (var i = 0; i < people.Count; i++)
        {
            // The child at place i is used again, and the template is copied only when there are
            // too few. Hence headParent must hold nothing but heads.
            var head = headParent.Object.Children.ElementAtOrDefault(i) ?? headTemplate.Copy(headParent.Object);
            var met = album.GetCharacterById(people[i].characterId);
            head.SetActive(true);
            head.GetComponent<CharacterInfoHeadIcon>()!.Display(people[i], met is { NewInfoToCheck: true }, met == null);
        }
    }

    public override void Hide(float delay, BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        base.Hide(delay, status, cutscene, type);
        if (!Object.IsActive) return;
        fade.FadeOutAnim(null);
        card.SlideOut(0, 0);
    }
}
