namespace orvel.game;

/// <content>Bad news about the saved game, told kindly.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>Tells the player where the last save could not be read.</summary>
    public void TellSaveState(SaveState state)
    {
        if (state == SaveState.Recovered) Tell("common.saveRecovered");
        else if (state == SaveState.Lost) Tell("common.userDataException");
    }

    private void TellWriteFailed() => Tell("common.saveFailed");

    private void Tell(string key) => ShowAlert(
        PopupPanelType.Alert_UserDataException,
        new() { content = LangConfig.Current.GetLangByKey(key), escapeEvent = static () => { } },
        AlertType.OK);
}
