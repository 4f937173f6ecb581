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
    private static string Trace(bool withLines) => new StackTrace(new StackTrace(withLines).GetFrames().SkipWhile(frame =>
        frame.GetMethod()?.DeclaringType is { Name: nameof(ErrorLogHook) or nameof(Log) or nameof(GameDebug) })).ToString();

    private void OnLogMessageReceived(LogLevel type, string condition)
    {
        // What goes wrong while an error is shown would come back here.
        if (type != LogLevel.Error || condition.Length == 0 || _isShowing) return;
        var entry = $"{condition}\n{Trace(withLines: false)}";
        if (entry == _last) return;
        _last = entry;

        // To look up the lines takes long, and players would feel it.
        if (!DevTools.Current.IsDeveloper) return;
        _isShowing = true;
        try
        {
            var box = ErrorBox.current ?? AssetUtility.InstantiatePrefab(ErrorBox.TemplatePath)?.GetComponent<ErrorBox>();
            box?.Show($"{condition}\n{Trace(withLines: true)}");
        }
        finally
        {
            _isShowing = false;
        }
    }
}
