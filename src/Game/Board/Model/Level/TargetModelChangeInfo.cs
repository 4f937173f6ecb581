namespace orvel.game;

/// <summary>A change of the number that the top bar shows for a target: negative when something was collected.</summary>
public sealed record TargetModelChangeInfo(TargetModel targetModel, int changeValue, bool showAnim);
