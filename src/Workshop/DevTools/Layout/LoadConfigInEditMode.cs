namespace orvel.game;

/// <summary>
/// Gives a scene that runs without the game's start what the home needs: a place for bubbles, the texts and the tables.
/// </summary>
public sealed class LoadConfigInEditMode : Component
{
    protected override void OnCreated()
    {
        BubbleExtension.SetBubbleParent(World.Scenes.FindComponent<Canvas>()?.Object);
        BubbleExtension.RegisterBubbleResoucePath<ImaginationBubble>("Bubbles/ImaginationBubble");
        BubbleExtension.RegisterBubbleResoucePath<SpeechBubble>("Bubbles/SpeechBubble");
        GameConfig.Instance.OpenPacks();
        LangConfig.Current.LoadAllLangJson();
        TaskConfig.Current.Init();
        TalkConfig.Current.Init();
        SkinConfig.Current.Init();
        MapPointConfig.Current.Init();
        ClickFeedbackConfig.Current.Init();
        CloseupConfig.Current.Init();
        CharactorConfig.Current.Init();
        CharactorMoveAnimConfig.Current.Init();
        MapObjectConfig.Current.Init();
        AreaConfig.Current.Init();
        FeedbackConfig.Current.Init();
    }
}
