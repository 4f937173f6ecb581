namespace OrvelCore;

/// <summary>The chapters, from left to right.</summary>
public sealed class PopUp_ShowLevel : UI_WindowBase
{
    public const string NAME = "PopUp_ShowLevel";

    public ScrollView scrollView { get; set; } = null!;

    /// <summary>The first chapter, and the pattern of all others.</summary>
    public levelItemSAComponent levelItem { get; set; } = null!;

    public Button BTN_Back { get; set; } = null!;

    public override void Init()
    {
        var ends = OrvelCnfManager.Instance.getLevelChapter();
        var next = GameManager.Instance.User!.CurrMaxLevel + 1;
        var items = ends.Select((_, i) => i == 0 ? levelItem : levelItem.Object.Copy(levelItem.Object.Parent).GetComponent<levelItemSAComponent>()!).ToArray();
        for (var i = 0; i < items.Length; i++)
        {
            items[i].initItem(i == 0 ? 0 : ends[i - 1], ends[i], next, i + 1);
            items[i].SetEnterCallFunc(ChooseChapter);
        }

        if (items.FirstOrDefault(item => item.endLevel >= next) is { } current) scrollView.ShowMiddleOf(current.Object.GetUiRect());
        BTN_Back.Clicked += () =>
        {
            Raise("ShowGate_Gate");
            Leave();
        };
    }

    public override bool GoBack() => Press(BTN_Back);

    private void ChooseChapter()
    {
        Raise("ShowGate_Gate");
        Raise("levelEnter_Gate");
        Close(true);
    }
}
