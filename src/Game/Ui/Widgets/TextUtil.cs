namespace orvel.game;

/// <summary>For labels that don't fit themselves.</summary>
public static class TextUtil
{
    /// <summary>
    /// Sets a text and makes its letters smaller by as much as it is too high, too wide, or with both too large in area.
    /// </summary>
    /// <param name="defaultFontSize">The size to begin with; the present one unless above 0.</param>
    public static void SetContentWithAdjustFont(Label? text, string content, bool checkH, bool checkW, float defaultFontSize = 0)
    {
        if (!text.Exists()) return;
        if (defaultFontSize > 0) text.Size = defaultFontSize;
        text.Text = content;
        var need = (checkH ? text.PreferredHeight : 1) * (checkW ? text.PreferredWidth : 1);
        var room = (checkH ? text.Rect.Height : 1) * (checkW ? text.Rect.Width : 1);
        if (need > room) text.Size = MathF.Floor(room * (text.Size / need));
    }
}
