namespace orvel.game;

/// <summary>What the box of friends is opened with.</summary>
/// <param name="backType">The box to go back to, if any.</param>
/// <param name="data">What that one was opened with.</param>
/// <param name="actionType">Whether lives are sent or asked for.</param>
/// <param name="type">The id of the item.</param>
/// <param name="exitEvent">Gets the data when the box closes; true lets it leave quietly.</param>
public sealed record SendMessageInfo(
    Type? backType, object? data, FriendActionType actionType, string type, Func<object?, bool>? exitEvent = null);
