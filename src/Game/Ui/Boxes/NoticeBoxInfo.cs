namespace orvel.game;

/// <summary>Who asks about notifications.</summary>
/// <param name="exitEvent">Asked once before the box closes: true lets it leave quietly, because something else follows.</param>
/// <param name="parameter">Handed to it.</param>
public sealed record NoticeBoxInfo(Func<object?, bool>? exitEvent, object? parameter);
