using System.Diagnostics;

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

    /// <summary>The way to whoever logs, without the log's own part of it.</summary>
    private static string Trace() => new StackTrace(new StackTrace(true).GetFrames().SkipWhile(frame =>
        frame.GetMethod()?.DeclaringType is { Name: nameof(ErrorLogHook) or nameof(Log) or nameof(GameDebug) })).ToString();

    private void OnLogMessageReceived(LogLevel type, string condition)
    {
        // What goes wrong while an error is shown would come back here.
        if (type != LogLevel.Error || condition.Length == 0 || _isShowing) return;
        var text = $"{condition}\n{Trace()}";
        if (text == _last) return;
        _last = text;
        if (!DevTools.Current.IsDeveloper) return;
        _isShowing = true;
        try
        {
            (ErrorBox.current ?? AssetUtility.InstantiatePrefab(ErrorBox.TemplatePath)?.GetComponent<ErrorBox>())?.Show(text);
        }
        finally
        {
            _isShowing = false;
        }
    }
}
