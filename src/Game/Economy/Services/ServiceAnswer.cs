namespace Velkit.Purchase;

/// <summary>How a payment or a video ended.</summary>
public enum ServiceAnswer
{
    Success,
    Cancelled,
    Failed,
}
