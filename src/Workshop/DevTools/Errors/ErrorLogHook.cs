namespace orvel.game;

/// <summary>Puts every error on the screen while the developer tools are on.</summary>
public sealed class ErrorLogHook : Singleton<ErrorLogHook>
{
    private string _last = "";
    private bool _isShowing;

    protected override void OnCreated() => World.Log.Written += OnLogMessageReceived;

    protected override void OnDestroyed()
    {
        World.Log.Written -= OnLogMessageReceived;
        base.OnDestroyed();
    }

    private void OnLogMessageReceived(LogLevel type, string condition)
    {
        // What goes wrong while an error is shown would come back here.
        if (type != LogLevel.Error || condition.Length == 0 || condition == _last || _isShowing) return;
        _last = condition;
        if (!DevTools.Current.IsDeveloper) return;
        _isShowing = true;
        var box = ErrorBox.current ?? AssetUtility.InstantiatePrefab(ErrorBox.TemplatePath)?.GetComponent<ErrorBox>();
        box?.Show(condition);
        _isShowing = false;
    }
}
