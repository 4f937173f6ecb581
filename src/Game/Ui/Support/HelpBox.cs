namespace orvel.game;

/// <summary>Questions to choose from, and the answer to one of them.</summary>
[Box("Popup/HelpBox")]
public sealed class HelpBox : PopupPanel
{
    private HelpPage _page = new("", "", false, static () => { });
    private bool _writesNote;

    /// <summary>The questions, each on a button that is named after its article.</summary>
    public required SceneObject list { get; init; }

    public required SceneObject article { get; init; }

    public required Label question { get; init; }

    /// <summary>The lines of an answer that has several, each with "Picture" and "Text".</summary>
    public required SceneObject[] lines { get; init; }

    /// <summary>An answer in one piece, with a large "Picture" and its "Text".</summary>
    public required SceneObject whole { get; init; }

    public required SceneObject noteButton { get; init; }

    /// <summary>Who the player is to the support; seen by those whom a server knows.</summary>
    public required UIDText uid { get; init; }

    public void ShowList()
    {
        article.SetActive(false);
        list.SetActive(true);
    }

    public void Open(HelpArticle chosen)
    {
        list.SetActive(false);
        article.SetActive(true);
        question.Text = chosen.Question;
        var answer = chosen.Answer;
        whole.SetActive(answer.Count == 1);
        if (answer.Count == 1) Fill(whole, answer[0]);
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i].SetActive(answer.Count > 1 && i < answer.Count);
            if (lines[i].IsActive) Fill(lines[i], answer[i]);
        }

        noteButton.SetActive(_page.OffersNote);
    }

    public void OnWrite()
    {
        _writesNote = true;
        OnClose();
    }

    public void OnClose() => PopupPanelManager.Current?.HideHelpBox(this);

    /// <summary>An answer leads back to the questions first.</summary>
    protected override void OnEscape()
    {
        if (article.ActiveSelf) ShowList();
        else OnClose();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var known in HelpArticle.All) list.Find(known.Key)!.GetComponent<Button>()!.Clicked += () => Open(known);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _writesNote = false;
        if (AnimInfo?.data is HelpPage page) _page = page;
        var showsAll = !HelpArticle.All.Any(known => known.Section == _page.Section);
        foreach (var known in HelpArticle.All) list.Find(known.Key)!.SetActive(showsAll || known.Section == _page.Section);
        uid.Object.SetActive(GameManager.Instance.User is { } user && (user.devId.Length > 0 || user.fbId.Length > 0));
        ShowList();
        if (HelpArticle.All.FirstOrDefault(known => known.Id == _page.Article) is { } wanted) Open(wanted);
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        _page.Closed();
        if (_writesNote) CustomerSupport.Instance.ShowConversation();
    }

    private static void Fill(SceneObject place, (string Picture, string Text) line)
    {
        place.FindBelow("Picture")!.GetComponent<Image>()!.Sprite = AssetStore.Current.Sprite(line.Picture);
        place.Find("Text")!.GetComponent<Label>()!.Text = line.Text;
    }
}
