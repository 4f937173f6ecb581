/*
 * Shows a text as a queue of pages on the clocks of Bubble: ShowAnim takes the next page and sets
 * its reading time, and when that runs out HideAnim either starts a short delay that leads back to
 * ShowAnim or ends the speech.
 */
namespace orvel.game;

/// <summary>What somebody says, a page at a time. Pages are divided by "&lt;/n&gt;".</summary>
public sealed class SpeechBubble : NoticeBubble
{
    private const float BetweenPages = 0.1f;

    private Queue<string> _texts = new();
    private bool _autoStop;

    public static string[] Split(string text) => text.Split("</n>", StringSplitOptions.RemoveEmptyEntries);

    public override void Speak(float delayTime, string content, bool autoStop, bool usePadding)
    {
        var key = DevTools.Current.TestBubbleKey is { Length: > 0 } tested ? tested : content;
        _texts = new(Split(LangConfig.Current.GetLangByKey(key, MapManager.Current?.User)));
        UsesPadding = usePadding;
        if (_texts.Count == 0) return;
        // A way out that is still playing would end in the callback that switches the bubble off,
        // in the middle of the new text.
        inOutCurve.StopAction();
        IsActive = true;
        DelayTime = delayTime;
        _autoStop = autoStop;
        if (delayTime <= 0) ShowAnim();
        Follow(0);
    }

    public override void Stop()
    {
        _texts.Clear();
        _autoStop = true;
        if (content.ActiveSelf) HideAnim();
        else IsActive = false;
    }

    protected override void ShowAnim()
    {
        if (!_texts.TryDequeue(out var page)) return;
        text.Text = page;
        FitText();
        ShowTime = ReadTime;
        base.ShowAnim();
    }

    protected override void HideAnim()
    {
        // With _autoStop false the last page stays, because ShowTime has already run down to 0.
        if (_texts.Count > 0) DelayTime = BetweenPages;
        else if (_autoStop) base.HideAnim();
    }
}
