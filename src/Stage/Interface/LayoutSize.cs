namespace Stage;

/// <summary>What something asks a layout group for along one axis.</summary>
/// <param name="Min">It is never made smaller.</param>
/// <param name="Preferred">What it gets where there is room.</param>
/// <param name="Flexible">Its share of the room that is left then.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0);
